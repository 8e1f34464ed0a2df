import { lazy } from '@/core/lazy'
import EditorRoom from './EditorRoom.vue'

/** The rich-text editor; its code comes when one is first shown. */
export const Editor = lazy(() => import('./Editor.vue'), EditorRoom)
export { htmlToPlainText, isEmptyBody, plainTextToHtml } from './body'
export type { ToolKey } from './frame'

import { lazy } from '@/core/lazy'

/** The rich-text editor; its code comes when one is first shown. */
export const Editor = lazy(() => import('./Editor.vue'))
export { htmlToPlainText, isEmptyBody, plainTextToHtml } from './body'
export type { ToolKey } from './tools'

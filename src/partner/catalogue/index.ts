import { lazy } from '@/core/lazy'

/** What other areas use of the catalogue; each loads when it is first shown. */
export const ProgramDetailsDrawer = lazy(() => import('./tabs/ProgramDetailsDrawer.vue'))
export const LinkForm = lazy(() => import('./links/LinkForm.vue'))
export const LinkModal = lazy(() => import('./links/LinkModal.vue'))

export { toProgramme } from './translate'
export type { BrandProgramRecord } from './records'

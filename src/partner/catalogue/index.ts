import { defineAsyncComponent } from 'vue'

/** What other areas use of the catalogue; each loads when it is first shown. */
export const ProgramDetailsDrawer = defineAsyncComponent(() => import('./tabs/ProgramDetailsDrawer.vue'))
export const LinkForm = defineAsyncComponent(() => import('./links/LinkForm.vue'))
export const LinkModal = defineAsyncComponent(() => import('./links/LinkModal.vue'))

export { toProgramme } from './translate'
export type { BrandProgramRecord } from './records'

import { lazy } from '@/core/lazy'

export { useDecision } from './actions/useDecision'
export { forgetValidCampaigns } from './invite/campaigns'
export const RecruitmentTabs = lazy(() => import('./bulk/RecruitmentTabs.vue'))

/** What a mail to partners is written with. */
export const MailBody = lazy(() => import('./mail/MailBody.vue'))
export const SaveTemplateModal = lazy(() => import('./mail/SaveTemplateModal.vue'))
export const SendVia = lazy(() => import('./mail/SendVia.vue'))
export const TemplateMenu = lazy(() => import('./mail/TemplateMenu.vue'))
export const Tip = lazy(() => import('./mail/Tip.vue'))
export * from './mail/mail.api'

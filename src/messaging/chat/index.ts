export { type ChatDraft, openChat } from './address'
export { type MailTemplate, listMailTemplates } from './chat.api'

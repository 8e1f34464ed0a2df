/*
 * Defines the wording for message templates under the keys by which t looks it up. The {name} in
 * MSG_TPL_DELETE is a placeholder and has to survive a change of the text.
 */
import { defineTexts } from '@/core/i18n/texts'

export const t = defineTexts({
  ACTION: 'Actions',
  MESSAGE_TEMPLATES_TITLE: 'Message templates',
  MSG_TPL_BTN_CREATE: 'Create',
  MSG_TPL_COL_TEMPLATE: 'Template',
  MSG_TPL_COL_TITLE: 'Title',
  MSG_TPL_CONTENT_REQUIRED: 'Write the text of the template',
  MSG_TPL_CREATE: 'Create a template',
  MSG_TPL_DELETE: 'Delete {name}',
  MSG_TPL_DELETE_CONFIRM: 'Delete this template?',
  MSG_TPL_EDIT: 'Edit the template',
  MSG_TPL_NEW: 'New template',
  MSG_TPL_NONE: 'No templates yet',
  MSG_TPL_NONE_HINT: 'Save what you write often, and use it as a quick reply in any conversation.',
  MSG_TPL_TITLE_REQUIRED: 'Give the template a title',
})

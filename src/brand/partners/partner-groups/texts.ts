/*
 * English texts for the pages about partner groups, with the other language behind an import that
 * runs only when its function is called. `t` looks texts up by these keys, so a renamed key must
 * change at its callers too.
 */
import { defineTexts } from '@/core/i18n/texts'

export const t = defineTexts(
  {
    ADD_NEW_GROUP: 'New group',
    BREAD_MY_PARTNERS: 'My partners',
    CANCEL: 'Cancel',
    COMMON_DELETE: 'Delete',
    CONFIRM: 'Confirm',
    EDIT_GROUP: 'Edit the group',
    GROUP_DEL_MODAL_TEXT: 'Delete this group? Its partners move to the default group.',
    GROUP_PAGE_BREAD: 'Partner groups',
    GROUP_SELECT2: 'Choose a group',
    GROUP_TABLE_HEAD1: 'Group ID',
    GROUP_TABLE_HEAD2: 'Name',
    GROUP_TABLE_HEAD3: 'Description',
    GROUP_TABLE_HEAD4: 'Actions',
    GROUP_TIP1: 'Give the group a name',
    GROUP_TIP2: 'Describe the group',
    PARTNER_GROUPS: 'Your groups',
    SUCCESS: 'Done',
  },
  () => import('./texts.zh'),
)

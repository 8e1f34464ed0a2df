/** Words that any page uses; every area's `t` knows them. */
export const commonTexts = {
  COMMON_BACK: 'Back',
  COMMON_CANCEL: 'Cancel',
  COMMON_CLEAR_ALL: 'Clear all',
  COMMON_CLOSE: 'Close',
  COMMON_CONFIRM: 'Confirm',
  COMMON_DOWNLOAD: 'Downloads',
  COMMON_EDIT: 'Edit',
  COMMON_HELP: 'Help',
  COMMON_INBOX: 'Inbox',
  COMMON_LOADING: 'Loading',
  COMMON_NEXT: 'Next',
  COMMON_NO_DATA: 'No data',
  COMMON_SAVE: 'Save',
  COMMON_SEARCH: 'Search',
  COMMON_SELECT_ALL: 'Select all',
  COMMON_TRY_AGAIN: 'Try again',
}

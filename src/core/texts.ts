import { defineTexts } from './i18n/texts'

/** What the application itself says, whatever page is open. */
export const t = defineTexts(
  {
    ALL_HTTP_REQUEST_CANCELLED: 'Request cancelled, please try again',
    ALL_HTTP_REQUEST_FAILED: 'The server did not answer. Try again.',
    ALL_HTTP_SERVER_ERROR: 'Network error, please try again later',
    ALL_HTTP_TIMEOUT: 'Request timeout, please try again',
    ALL_HTTP_TOO_MANY_REQUESTS: 'Too many requests, please try again later',
    APP_NO_PERMISSION: "You don't have permission to access this page",
    APP_OFFLINE_MESSAGE: 'You are offline. Some features may be unavailable.',
    APP_PAGE_NOT_SUPPORTED: 'This page is not available in the App',
    ENTRY_LINK_SWITCH: 'This link signs you out and opens another account: {0}. Do you want that?',
    PAGE_LOAD_FAILED: 'This page did not load',
    PAGE_NEEDS_CONNECTION: 'You are offline. This page needs a connection.',
    PAGE_NOT_FOUND: 'This page does not exist',
    PAGE_NOT_FOUND_HINT: 'The address may be mistyped, or your account cannot open it.',
    PAGE_TO_START: 'Go to the start page',
    PAGE_TO_SIGN_IN: 'Log in',
    PART_LOAD_FAILED: 'A part of this page did not load.',
    PART_RELOAD: 'Reload the page',
    PART_WAITS_OFFLINE: 'You are offline. This part of the page needs a connection.',
    START_FAILED: 'Quillanderix could not start',
    START_RELOAD: 'Try again',
    SYSTEM_UPDATED_FAILED: 'The system may just be changing over to a new version. Try again in a minute.',
    SYSTEM_UPDATED_REFRESHING: 'The system was updated. Loading the new version.',
    TOKEN_INVALID: 'Your login has expired',
  },
  () => import('./texts.zh'),
)

/*
 * Defines the English texts of the credential pages and the lookup function `t` for them. The
 * second argument is a function, so the Chinese texts are imported only when it is called.
 */
import { defineTexts } from '@/core/i18n/texts'

/**
 * `{name}` in CREDENTIAL_COPY is a placeholder and must survive rewording. The text of
 * ACCOUNT_PERMISSION_KEY14 is compared word for word in devdocs.test.ts.
 */
export const t = defineTexts(
  {
    ACCOUNT_API_CREDENTIAL_KEY1: 'Create credential',
    ACCOUNT_API_CREDENTIALS_KEY2: 'Refresh',
    ACCOUNT_API_CREDENTIALS_KEY3: 'Delete',
    ACCOUNT_API_CREDENTIALS_KEY4: 'Refresh this credential? Systems that use it will need the new one.',
    ACCOUNT_API_CREDENTIALS_KEY6: 'Delete this credential? Systems that use it will lose access.',
    ACCOUNT_API_CREDENTIALS_KEY7: 'Credentials',
    ACCOUNT_API_CREDENTIALS_KEY8: 'Secret key',
    ACCOUNT_API_CREDENTIALS_KEY9: 'Permissions',
    ACCOUNT_PERMISSION_KEY8: 'Brand access',
    ACCOUNT_PERMISSION_KEY9: 'Add access',
    ACCOUNT_PERMISSION_KEY13: 'Choose a brand',
    ACCOUNT_PERMISSION_KEY14: 'Choose at least one permission',
    ACCOUNT_PERMISSION_KEY16: 'All permissions',
    ACCOUNT_PERMISSION_KEY17: 'Granted permissions',
    ACTION: 'Actions',
    COMMON_MESSAGE_KEY4: 'Copied',
    COMMON_MESSAGE_KEY5: 'It could not be copied',
    CREDENTIAL_COPY: 'Copy: {name}',
    CREDENTIAL_GRANT: 'Grant the ticked permissions',
    CREDENTIAL_WITHDRAW: 'Withdraw the ticked permissions',
    TOKEN2: 'Token',
  },
  () => import('./texts.zh'),
)

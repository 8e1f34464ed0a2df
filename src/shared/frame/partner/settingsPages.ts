import type { PageTitles } from '../phone/shell'
import type { AppText } from './appTexts'

/** The pages of the settings by group, as their menu and the phone's header name them. */
export const settingsPages = {
  SITTINGS_MENU_TITLE1: {
    basic_info: 'SITTINGS_MENU_TITLE1_CHILD1',
    company_info: 'SITTINGS_MENU_TITLE1_CHILD2',
    channel: 'SITTINGS_MENU_TITLE1_CHILD3',
  },
  SITTINGS_MENU_TITLE2: {
    account_management: 'SITTINGS_MENU_TITLE2_CHILD0',
    login_information: 'SITTINGS_MENU_TITLE2_CHILD1',
    payment_settings: 'SITTINGS_MENU_TITLE2_CHILD2',
    shipping_address: 'SITTINGS_MENU_TITLE2_CHILD3',
    email_settings: 'SITTINGS_MENU_TITLE2_CHILD4',
    message_templates: 'SITTINGS_MENU_TITLE2_CHILD5',
    api_tokens: 'SITTINGS_MENU_TITLE2_CHILD6',
  },
} satisfies Partial<Record<AppText, PageTitles<AppText>>>

/*
 * Holds the English texts of the dashboard's notices and of the menu guide, with the Chinese ones
 * in a module imported on demand. `{n}` and `{total}` are slots for the caller's values. The two
 * side menu keys stand here because `menuGuideRows` reads them through this `t`, while it takes
 * other menu names from `menuText`.
 */
import { defineTexts } from '@/core/i18n/texts'

/**
 * `menuGuideRows` asks for its group, path and description texts by these keys, so a renamed key
 * must change there too.
 */
export const t = defineTexts(
  {
    BANNERS_SHOW: 'Notice {n} of {total}',
    COMPONENT_SIDE_MENU_KEY13: 'Bulk invites',
    COMPONENT_SIDE_MENU_KEY26: 'Recruitment page',
    DASHBOARD_AMZ_DE_FR_ATTR_NOTICE:
      'Some Amazon orders from Germany and France reach us late at the moment. They are added as soon as Amazon reports them.',
    DASHBOARD_NOTICE_BUTTON: 'Got it',
    MENU_GUIDE_BANNER_BTN: 'Learn Menu Changes',
    MENU_GUIDE_BANNER_TEXT:
      'The menu has a new order, and now shows what fits your kind of shop: Amazon, Walmart or your own.',
    MENU_GUIDE_COL_LOCATION: 'New Menu Location',
    MENU_GUIDE_DESC_BRAND:
      'Your brand’s profile, the connection to your shop, the product feed and commission settings now stand together.',
    MENU_GUIDE_DESC_CREATIVES: 'Texts, banners and coupons are now found with the promotions.',
    MENU_GUIDE_DESC_NEWSLETTERS: 'Newsletters moved to the tools.',
    MENU_GUIDE_DESC_PAYMENT: 'Payment methods moved from the settings to the payments.',
    MENU_GUIDE_DESC_RECRUITMENT: 'The recruitment page and bulk invites now stand together.',
    MENU_GUIDE_GOT_IT: 'Got It',
    MENU_GUIDE_GROUP_BRAND: 'Brand Management',
    MENU_GUIDE_MODAL_SUBTITLE:
      'Only what is often used and has a new place or name. Everything works as before.',
    MENU_GUIDE_MODAL_TITLE: 'Key Feature Changes',
    MENU_GUIDE_PATH_BRAND: 'Brand',
  },
  () => import('./texts.zh'),
)

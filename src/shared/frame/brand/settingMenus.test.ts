/*
 * Checks which settings pages a user's rights leave in the menu, and which one "Settings" opens
 * first.
 */
import { expect, it } from 'vitest'
import { firstSetting, getSettingMenus } from './settingMenus'

// account_permission needs no right, so it stays for a sub-account with an unrelated one. Empty
// rights hide nothing on wide screens. On the phone a main user gets three more pages from the
// third place on.
it.each([
  ['a sub-account', false, 'view_reports_menu', false, 'account_permission'],
  ['rights not named', false, '', false, 'account_permission login-info email-setting'],
  [
    'a main user on the phone',
    true,
    'view_program_settings,view_account_details,view_login_info',
    true,
    'program-settings account-edit account_permission brand_integration api_credentials login-info',
  ],
  ['a sub-account on the phone', false, 'view_email_settings', true, 'email-setting'],
])('%s finds its settings', (_, isMainUser, permissions, isPhone, expected) => {
  const menu = getSettingMenus({ isMainUser, permissions, program_level: 100 }, isPhone)
  expect(menu.map(({ router }) => router).join(' ')).toBe(expected)
})

// A main user lands on account_permission whatever the rights say; a sub-account gets the first
// page whose right it holds, or else the same page.
it.each([
  [true, 'view_login_info', 'account_permission'],
  [false, 'view_email_settings', 'email-setting'],
  [false, '', 'account_permission'],
])('"Settings" leads a user (main: %s) with the rights "%s" to %s', (isMainUser, permissions, expected) => {
  expect(firstSetting({ isMainUser, permissions, program_level: 100 })).toBe(expected)
})

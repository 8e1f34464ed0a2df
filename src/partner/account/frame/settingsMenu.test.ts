/*
 * Checks which settings pages and main menu entries an account is offered, depending on its
 * rights. `signIn` sets up the account in a new store, then the menus are built from it and
 * compared by page name.
 */
import { createPinia, setActivePinia } from 'pinia'
import { expect, it, vi } from 'vitest'
import { isSecondLevelHost } from '@/core/hosts'
import { canPartnerOpen } from '@/core/session/partnerRights'
import { usePartnerStore } from '@/core/session/partnerStore'
import { openMenu } from '@/shared/frame/openMenu'
import { partnerMenuTree } from '@/shared/frame/partner/menuTree'
import { menuGroups, offeredGroups } from './settingsMenu'

// `spy` keeps the module's real functions but lets `signIn` set what `isSecondLevelHost` returns.
vi.mock('@/core/hosts', { spy: true })

/** Without permissions it is the main account. */
function signIn(permissions?: string[], isSibling = false) {
  setActivePinia(createPinia())
  vi.mocked(isSecondLevelHost).mockReturnValue(isSibling)
  // Without permissions this is undefined, and spreading it below adds nothing.
  const sub = permissions && { is_sub_user: 1, sub_user: { id: 4, permissions } }
  // An approved channel opens all groups, so whatever is lacking is due to rights or host.
  usePartnerStore().$patch({ accountDetails: { uid: 3, ...sub }, hasApprovedChannel: true })
}
const namesOf = (groups: typeof menuGroups) => groups.flatMap(({ items }) => items.map(({ name }) => name))

// A main account lacks nothing, except account management on a sibling host. A sub-user lacks that
// page in both cases here, and needs 'settings.payment_settings' for the payment page.
it.each([
  [undefined, false, []],
  [undefined, true, ['account_management']],
  [['reports'], false, ['account_management', 'payment_settings']],
  [['settings.payment_settings'], false, ['account_management']],
])(
  'the settings of an account with the rights %j (sibling: %s) lack %j',
  (permissions, isSibling, lacking) => {
    signIn(permissions, isSibling)
    const offered = namesOf(offeredGroups())
    expect(namesOf(menuGroups).filter((name) => !offered.includes(name))).toEqual(lacking)
  },
)

it.each([
  [['amazon_reports'], ['amazon_reports']],
  [['reports'], ['performance', 'walmart_transactions']],
  [
    ['tools.api', 'walmart_reports'],
    ['walmart_reports', 'amazon_api', 'transfer_api'],
  ],
])('the main menu with the rights %j has %j', (permissions, pages) => {
  signIn(permissions)
  // As text, the menu can be searched for names at any depth.
  const menu = JSON.stringify(openMenu(partnerMenuTree, canPartnerOpen))
  const guarded = [
    'performance',
    'walmart_transactions',
    'amazon_reports',
    'walmart_reports',
    'amazon_api',
    'transfer_api',
  ]
  // The quotes make the whole name match. The result follows the order of `guarded`, so the
  // expected lists must too.
  expect(guarded.filter((name) => menu.includes(`"name":"${name}"`))).toEqual(pages)
})

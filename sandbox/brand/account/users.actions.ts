/*
 * Manages who else may work in a brand's account. There are two kinds of user: group users,
 * without a role, whose scopes are chosen brand by brand, and sub-accounts, whose role gives a
 * fixed set of scopes in a single brand. Both come from groupUsers and are told apart by `role`.
 * The menu table supplies the tree of scopes to choose from.
 */
import type { listGroupUsers, listScopes, listSubAccounts } from '@/brand/account/users/users.api'
import { actions, brand, brands, dayOf, refuse, scopes, scopesOf, type BrandCall } from '~sandbox/core'
import {
  addUser,
  checkMain,
  groupUsers,
  mayAddUser,
  removeUser,
  soundPassword,
  userAsked,
} from '~sandbox/world/account/users'

/** The menu's groups and pages, by their scopes without "view_". */
const menu: Record<string, string> = {
  dashboard_menu: '',
  ai_center: 'skill_hub vantored_placement',
  brand_menu: 'program_settings account_details commission_rules product_feed ppc_restriction_rules',
  partners_menu: 'publisher_discovery influencer_discovery bulk_invites recruitment_page',
  campaigns_menu:
    'influencer_campaign deal_site_campaign amazon_promotions_v2 text_email_banner_image_coupon',
  reports_menu: '',
  multiplatform_menu: 'multiplatform_performance multiplatform_trans multiplatform_integration',
  amazon_advertisement_menu: 'ads_budget',
  payments_menu: '',
  tools_menu: 'link_parameters coupon_attribution api_docs shopify_settings',
  news_letters_menu: '',
  help_menu: 'ecosystem_matrix tickets_menu',
  settings_menu: 'email_settings login_info payment_methods',
}
/**
 * Derives the title from the scope's name: multiplatform_trans becomes "Multiplatform orders" and
 * amazon_promotions_v2 "Amazon promotions". Underscores must turn into spaces before the last
 * step, since `\b` finds no word end between "ai" and "_"; only then does "ai centre" become "AI
 * centre".
 */
const node = (name: string) => ({
  scope: `view_${name}`,
  title: name
    .replace('news_letters', 'newsletters')
    .replace('text_email_banner_image_coupon', 'creatives')
    .replace(/_trans$/, '_orders')
    .replace(/_(menu|v2)$/, '')
    .replace('center', 'centre')
    .replaceAll('_', ' ')
    .replace(/^ai\b|^ppc|^api|^./, (start) => start.toUpperCase()),
})

/**
 * Roles count from 1, so role 1 is the first row.
 */
const roleScopes = [
  ['view_dashboard_menu', 'view_partners_menu', 'view_text_email_banner_image_coupon'],
  ['view_payments_menu', 'view_payment_methods'],
  ['view_dashboard_menu', 'view_reports_menu'],
]

/**
 * Reads the brands and scopes chosen for a group user. The input is keyed by m_id and the result
 * by the brand's id. No brand at all is refused.
 */
function accessAsked({ world, me, input }: BrandCall) {
  const scopesByBrand = Object.fromEntries(
    Object.entries(input.raw<Record<string, string[]>>('mid2scopes') ?? {}).map(([mid, held]) => {
      // Only brands the caller holds can be passed on; one foreign m_id refuses the whole request.
      const own = world.get(brands).find(({ id, m_id }) => m_id === Number(mid) && me.brands.includes(id))
      return [own?.id ?? refuse(1, 'This brand does not belong to your account'), held] as const
    }),
  )
  // Object keys are strings, so the ids are turned back into numbers.
  const ids = Object.keys(scopesByBrand).map(Number)
  return ids.length
    ? { name: input.text('nickname'), brands: ids, scopesByBrand }
    : refuse(1, 'Choose a brand')
}

export default actions({
  'business_group/user_permission_setting': brand<typeof listScopes>(() =>
    Object.entries(menu).map(([name, below]) => ({
      ...node(name),
      children: below.split(' ').filter(Boolean).map(node),
    })),
  ),

  'business_group/user_list': brand<typeof listGroupUsers>((call) => {
    checkMain(call)
    // Users with a role are left out here; user/subAccounts lists them.
    const list = groupUsers(call)
      .filter(({ role }) => !role)
      .map((user) => {
        const access = call.world
          .get(brands)
          .filter(({ id }) => user.brands.includes(id))
          .map(({ id, m_id, sitename }) => {
            const held = scopesOf(user, id)
            // Keyed by m_id, the same key accessAsked expects back. Full permission means that
            // every known scope is held, not just those in the menu.
            return [
              m_id,
              { sitename, scopes: held, has_full_permission: scopes.every((one) => held.includes(one)) },
            ] as const
          })
        return { uid: user.uid, nickname: user.name, uname: user.uname, scopes: Object.fromEntries(access) }
      })
    return { list, add_sub_account: mayAddUser(call) }
  }),
  'business_group/add_user': brand((call) => addUser(call, accessAsked(call))),
  'business_group/update_user': brand((call) => {
    const user = userAsked(call, 'uid')
    // Access and password are both worked out before Object.assign writes, so a refusal in either
    // leaves the user unchanged.
    Object.assign(user, accessAsked(call), {
      password: soundPassword(call.input.text('password', user.password)),
    })
  }),
  'business_group/delete_user': brand((call) => removeUser(call, 'uid')),

  'user/subAccounts': brand<typeof listSubAccounts>((call) => {
    checkMain(call)
    // Shows one role at a time, and only users who may open the current brand.
    return groupUsers(call)
      .filter(({ role, brands }) => role === call.input.number('role') && brands.includes(call.brand.id))
      .map(({ uid, name, uname, created = 0 }) => ({
        uid,
        truename: name,
        uname,
        createtime: dayOf(call.brand, created),
      }))
  }),
  'user/createSubAccount': brand((call) => {
    // A role outside 1 to 3 finds no row and is refused before addUser runs.
    const role = call.input.number('role')
    addUser(call, {
      name: call.input.text('truename'),
      brands: [call.brand.id],
      role,
      scopes: roleScopes[role - 1] ?? refuse(1, 'Choose a role'),
    })
  }),
  'user/modifySubAccountPassword': brand(
    (call) => void (userAsked(call, 'id').password = soundPassword(call.input.text('password'))),
  ),
  'user/deleteSubAccount': brand((call) => removeUser(call, 'id')),
})

import type { PageName } from '@/core/pages/pageNames'
import { type BrandUserInfo, type UserPermission, isSet } from '@/core/session/records'
import type { MenuNode, MerchantKind } from './menuTree'

/** The kind of shop; none until the merchant has said. */
function merchantKind({ merchant }: Pick<BrandUserInfo, 'merchant'>): MerchantKind | undefined {
  const type = (merchant.special_type ?? '').toUpperCase()
  if (!type) return
  return type.includes('AMAZON') ? 'AMZ' : type.includes('WALMART') ? 'WMT' : 'DTC'
}

/** Entries that depend on more than rights and the kind of merchant. */
const conditions: Partial<Record<PageName, (account: BrandUserInfo) => boolean>> = {
  ai_publisher_insight: ({ has_cap }) => isSet(has_cap),
  upload_acc_transaction: ({ merchant }) => isSet(merchant.show_acc_upload),
  ai_product_analysis: (account) => ['AMZ', 'WMT'].includes(merchantKind(account) ?? ''),
}

function suits(node: MenuNode, account: BrandUserInfo) {
  const kind = merchantKind(account)
  const { user, merchant } = account
  const accountKinds = {
    zelto: isSet(user.is_zelto_sub_account) || isSet(merchant.is_zelto_account),
    kestrom: isSet(user.is_kestrom),
  }
  return (
    (!node.types || !kind || node.types.includes(kind)) &&
    !node.hideWhen?.some((each) => accountKinds[each]) &&
    (!node.amzAuth || isSet(account.has_brand_authorization)) &&
    (!node.name || (conditions[node.name]?.(account) ?? true))
  )
}

/** The menu of one user: what the rights allow and this merchant needs. */
export function permittedMenu(
  tree: MenuNode[],
  account: BrandUserInfo,
  { permissions, isMainUser }: UserPermission,
): MenuNode[] {
  const scopes = permissions.split(',').filter(Boolean)
  const isUnlimited = isMainUser && !scopes.length
  const isShown = (node: MenuNode) =>
    !node.hidden && (isUnlimited || !node.scope || scopes.includes(node.scope)) && suits(node, account)

  return tree.flatMap((node) => {
    if (!node.children) return isShown(node) ? [node] : []
    const children = node.children.filter(isShown)
    return children.length && suits(node, account) ? [{ ...node, children }] : []
  })
}

/** The page's place in the menu: by the route's name, else by the parts of its address. */
export function activeEntry(tree: MenuNode[], routeName: PageName, path: string) {
  for (const node of tree) {
    if (node.name === routeName) return { top: node }
    const child = node.children?.find(({ name }) => name === routeName)
    if (child) return { top: node, child }
  }
  const address = path.replace(/^.*?\/brand\//, '')
  const parts = address.split('/')
  const top =
    tree.find((node) => node.path.includes(address)) ?? tree.find((node) => node.path.includes(parts[0]!))
  const child = top?.children?.find((node) => parts.some((part) => node.path.includes(part)))
  return { top, child }
}

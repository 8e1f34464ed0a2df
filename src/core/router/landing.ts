import type { RouteRecordRaw, Router } from 'vue-router'
import { isNativeApp } from '../native'
import { hasScope } from '../session/rights'
import type { UserPermission } from '../session/records'
import { isAppPageAllowed } from '../pages/appPages'
import type { PageName } from '../pages/pageNames'

/** The first page shown here, level by level in the table's order, that needs a scope the user holds. */
function getCurNode(tree: readonly RouteRecordRaw[], permission: UserPermission) {
  const level = [...tree]
  for (const record of level) {
    const { scope } = record.meta ?? {}
    const isShown = !isNativeApp() || isAppPageAllowed(record.name)
    if (scope && isShown && hasScope(permission, scope)) return record
    level.push(...(record.children ?? []))
  }
}

/** Where a brand user begins: the dashboard or the first permitted page, else the page that says so. */
export function landingPage(router: Router, permission: UserPermission): { name: PageName } {
  const name = getCurNode(router.options.routes, permission)?.name as PageName | undefined
  return { name: name ?? 'middle' }
}

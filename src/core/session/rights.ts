import type { UserPermission } from './records'

/** Main users may do everything; others what their scopes name, and what needs none. */
export const hasScope = ({ isMainUser, permissions }: UserPermission, scope: string | undefined) =>
  !scope || isMainUser || permissions.split(',').includes(scope)

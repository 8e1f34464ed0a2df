import type { UserPermission } from './records'

/** Main users may do everything; others what their scopes name. */
export const hasScope = ({ isMainUser, permissions }: UserPermission, scope: string | undefined) =>
  isMainUser || permissions.split(',').includes(scope ?? '')

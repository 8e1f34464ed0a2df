/*
 * Posts a network connection's credentials to the server, and separately asks it for a sync; both
 * hand back the client's answer without handling failures.
 */
import type { NetworkAuthRecord } from '@/brand/reports'
import { ApiClient } from '@/core/api'
import type { Id } from '@/core/session/records'

export type Credentials = Pick<NetworkAuthRecord, 'auth_detail' | 'origin_merchant_id'>

/** With `id` it replaces that connection. */
export const saveConnection = (fields: Credentials & { network_id: Id; id?: Id }) =>
  ApiClient.post('/a/multiplatform/auth', fields)

export const syncOwnNetwork = () => ApiClient.post('/a/multiplatform/sync_qx_auth')

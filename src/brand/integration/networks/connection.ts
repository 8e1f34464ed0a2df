import Big from 'big.js'
import type { NetworkRecord } from '@/brand/reports'
import { sameId } from '@/core/session/records'
import type { Credentials } from './networks.api'

/** The platform's own is synchronised from the brand's accounts, not connected by a form. */
export const isOwnNetwork = ({ id }: NetworkRecord) => sameId(id, 1)
/** Our support has to finish its first connection. */
export const needsSupport = ({ id }: NetworkRecord) => sameId(id, 2)
export const isImpact = ({ name }: NetworkRecord) => name === 'Impact'

/** A connection as both forms show it; without one, what they begin with. */
export function valuesOf(connection?: Credentials) {
  const detail = connection?.auth_detail ?? {}
  const isAll = !sameId(detail.is_all_campaign, 0)
  return {
    token: detail.token ?? '',
    secret: detail.secret ?? '',
    merchantId: String(connection?.origin_merchant_id ?? ''),
    accountSid: detail.account_sid ?? '',
    isAll,
    campaigns: isAll ? [] : (detail.campaign_id ?? '').split(',').filter(Boolean),
    percent: Big(Number(detail.fee_rate_value) || 0)
      .times(100)
      .round(2)
      .toNumber() as number | null,
    feeBase: detail.fee_rate_type ?? 'commission',
  }
}
export type ConnectionValues = ReturnType<typeof valuesOf>

export const tokenCredentials = ({ token, secret, merchantId }: ConnectionValues): Credentials => ({
  auth_detail: { token, secret },
  origin_merchant_id: merchantId,
})

export const impactCredentials = (values: ConnectionValues): Credentials => ({
  auth_detail: {
    account_sid: values.accountSid,
    token: values.token,
    is_all_campaign: Number(values.isAll),
    campaign_id: values.isAll ? '' : values.campaigns.join(','),
    fee_rate_type: values.feeBase,
    fee_rate_value: Big(values.percent ?? 0)
      .div(100)
      .round(4)
      .toNumber(),
  },
  origin_merchant_id: values.accountSid,
})

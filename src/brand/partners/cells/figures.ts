import type { PartnerChannelRecord } from '../records'

const isMissing = (value: unknown) => value == null || value === '' || value === '--'

const cents = new Intl.NumberFormat('en-US', { style: 'currency', currency: 'USD' })

/** Earnings per click are in dollars, whatever the brand's currency. */
export const formatEpc = (value: unknown) => (isMissing(value) ? '--' : cents.format(Number(value)))

/** How much the network earns with a partner, 0 to 5; undefined where nobody knows. */
export function getEarningsScore({
  nes,
  network_earnings,
}: Pick<PartnerChannelRecord, 'nes' | 'network_earnings'>) {
  const score = isMissing(nes) ? network_earnings?.score : nes
  return isMissing(score) ? undefined : Number(score)
}

/** The periods for which earnings per click are known, with the texts that name them. */
export const epcPeriods = [
  ['7d', 'PARTNER_PUBLISHER_EPC_7D'],
  ['30d', 'PARTNER_PUBLISHER_EPC_30D'],
  ['90d', 'PARTNER_PUBLISHER_EPC_90D'],
] as const

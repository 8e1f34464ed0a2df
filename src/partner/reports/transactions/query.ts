/*
 * Makes the query that the transactions page starts from. `blankQuery` holds the defaults, today
 * and every status and channel, and `firstQuery` lays over them what another page or a link handed
 * over, then tidies the days, the brand and the order types.
 */
import { DAY, inZone } from '@/core/dates'
import { ALL_CHANNELS, today } from '../table/report'
import type { HandedQuery } from './handOver'
import type { OrderType, TransactionQuery } from './transactions.api'

export const blankQuery = (payment_currency?: string): TransactionQuery => ({
  view: '1',
  startdate: today(),
  enddate: today(),
  date_type: '1',
  conversion_id: '',
  order_id: '',
  site_id: ALL_CHANNELS,
  sku: '',
  tag: '',
  uid1: '',
  uid2: '',
  payment_sn: '',
  payment_id: '',
  status: '',
  payment_currency,
  acc_keywords: '',
  acc_creator_keywords: '',
})

/**
 * Brings days to one format: '2024/05/01' becomes '2024-05-01', and a text that is no date becomes
 * today.
 */
function asDay(text: string) {
  const day = inZone(text)
  return day.isValid() ? day.format(DAY) : today()
}

/**
 * Order types given by the page win over handed ones.
 */
export function firstQuery(handed: HandedQuery, orderTypes: OrderType[]): TransactionQuery {
  // Ids come as numbers too, and the selects compare texts.
  const given = Object.entries(handed).flatMap(([name, value]) =>
    value == null ? [] : [[name, name === 'order_type' ? [value].flat().filter(Boolean) : String(value)]],
  )
  // Handed values come last and so replace the defaults; null and undefined were dropped before,
  // which keeps the defaults in place.
  const query = {
    mod: 'analysis',
    op: 'cps',
    ...blankQuery('USD'),
    ...Object.fromEntries(given),
  } as TransactionQuery
  return {
    ...query,
    startdate: asDay(query.startdate),
    enddate: asDay(query.enddate),
    m_id: query.m_id || undefined,
    order_type: orderTypes.length ? [...orderTypes] : query.order_type,
  }
}

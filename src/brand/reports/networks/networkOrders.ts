/*
 * Builds the columns of the networks' order table and the cards with its totals. The columns come
 * from the same helpers as those of the brand's own orders; the cards follow `titles`, whose keys
 * pick the sums out of `total_amount`.
 */
import { formatMoney, toThousandsAndFixed2 } from '@/core/format'
import type { MetricCard } from '@/shared/reports/metrics'
import { column, figure, hidden, orderTime, typeColumn } from '../orders/columns'
import { t } from '../texts'
import type { NetworkOrderPage } from './networks.api'

/**
 * A function, so that `column` translates the labels at each call and not once when the module
 * loads.
 */
export const networkOrderColumns = () => [
  column('oid', 'TRANS_TH_OID'),
  column('trans_time', 'TRANS_TH_DATE', orderTime('trans_time')),
  column('item', 'TRANS_KEY35', figure),
  column('network_name', 'TRANS_TH_PLATFORM'),
  column('publisher_name', 'TRANS_TH_PUBLISHER'),
  column('quantity', 'TRANS_KEY66', figure),
  column('amount', 'TRANS_TH_SALE_AMOUNT', figure),
  column('medium_commission', 'TRANS_TH_COMM', figure),
  column('local_profit', 'TRANS_TH_FEE', { ...figure, ...hidden }),
  column('total_spend', 'TRANS_TH_SPEND', figure),
  typeColumn(),
]

const titles = {
  total_orders: 'TRANS_PLATFORM_KEY5',
  total_sales: 'TRANS_PLATFORM_KEY6',
  total_commission: 'TRANS_TOTAL',
  total_spend: 'TRANS_PLATFORM_KEY7',
} as const

/** A sum that the server has written already stays as it is. */
export const summaryCards = (sums: NetworkOrderPage['total_amount'], symbol = ''): MetricCard[] =>
  Object.entries(titles).map(([key, title]) => {
    // A missing sum, or no sums at all, counts as 0, so each card still appears.
    const sum = sums?.[key as keyof typeof titles] ?? 0
    // Orders are a count and get no currency symbol. A sum like "1,200.00" is NaN to `Number` and
    // is shown as it came, whatever is written here.
    const written = key === 'total_orders' ? toThousandsAndFixed2(sum, true) : formatMoney(sum, symbol)
    return {
      key,
      label: t(title),
      value: Number.isNaN(Number(sum)) ? sum : written,
      formatted: true,
      selectable: false,
    }
  })

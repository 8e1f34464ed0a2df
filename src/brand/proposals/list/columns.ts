import { union } from 'es-toolkit'
import { computed, ref } from 'vue'
import { type Amount, type UnixTime, formatMoney, formatTime, toThousandsAndFixed2 } from '@/core/format'
import { local } from '@/core/storage'
import { toast } from '@/core/toast'
import { collabTypeText, orDash } from '@/shared/collab/terms'
import { collabText } from '@/shared/collab/texts'
import type { ColumnChoice } from '@/shared/reports/columnChoice'
import { defineColumns } from '@/shared/reports/table'
import type { ProposalRow } from '../proposals.api'
import { t } from '../texts'
import { rightsOf } from '../cells'

export const sortFields: Record<string, string> = {
  id: 'proposal_no',
  type: 'collaboration_type',
  collab: 'collaboration_name',
  status: 'status',
  partner: 'partner_name',
  location: 'location',
  language: 'language',
  coupon_cps: 'coupon_cps',
  engagements: 'engagements',
  created: 'created_time',
  approved: 'approved_time',
  first_click: 'first_click_time',
  clicks: 'clicks',
  first_order: 'first_order_time',
  orders: 'orders',
  sales: 'sales_amount',
  commission: 'commission',
}

const own = (key: string, label: string) => ({ key, label, sortable: key in sortFields, slot: true as const })
const text = (key: string, label: string, read: (row: ProposalRow) => Amount) => ({
  key,
  label,
  sortable: key in sortFields,
  text: (row: ProposalRow) => orDash(read(row)),
})
const time = (key: string, label: string, read: (row: ProposalRow) => UnixTime) =>
  text(key, label, (row) => formatTime(read(row), 'MM/DD/YYYY HH:mm:ss', ''))
const figure = (...column: Parameters<typeof text>) => ({ ...text(...column), kind: 'number' as const })
const count = (value: Amount) => toThousandsAndFixed2(value, true)

export const columns = defineColumns<ProposalRow>()(() => [
  own('id', collabText('PROPOSAL_ID')),
  text('type', t('COLLAB_TYPE'), (row) => collabTypeText(row.collaboration_type)),
  own('collab', t('COLLAB_COLLABORATION')),
  { ...own('status', t('STATUS')), block: 'corner' },
  { ...own('partner', collabText('COLLAB_PARTNER')), block: 'name' },
  text('location', t('COLLAB_LOCATION'), (row) => row.location),
  own('language', t('LANGUAGE')),
  own('category', collabText('CATEGORY')),
  own('shipping', collabText('COLLAB_SHIPPING_ADDRESS')),
  own('platforms', t('COLLAB_PLATFORMS')),
  { ...own('models', collabText('COLLAB_MODEL')), block: 'line' },
  text('rights', collabText('COLLAB_CONTENT_RIGHTS'), rightsOf),
  own('coupon', t('COLLAB_CUSTOM_COUPON')),
  text('coupon_cps', t('COLLAB_COUPON_CPS'), (row) => row.coupon_cps),
  { ...own('task', t('COLLAB_TASK')), block: 'line' },
  figure('engagements', t('COLLAB_ENGAGEMENTS'), (row) => count(row.engagements)),
  time('created', t('COLLAB_CREATION_TIME'), (row) => row.created_time),
  time('approved', t('COLLAB_APPROVED_TIME'), (row) => row.approved_time),
  time('first_click', t('COLLAB_FIRST_CLICK'), (row) => row.first_click_time),
  figure('clicks', t('CLICKS'), (row) => count(row.clicks)),
  time('first_order', t('COLLAB_FIRST_ORDER'), (row) => row.first_order_time),
  figure('orders', t('ORDERS'), (row) => count(row.orders ?? row.sales)),
  figure('sales', t('COLLAB_SALES_AMOUNT'), (row) => formatMoney(row.sales_amount, '$')),
  figure('commission', t('COLLAB_COMMISSION_AMOUNT'), (row) => formatMoney(row.commission, '$')),
  { ...own('action', collabText('ACTION')), kind: 'actions', fixed: true },
])

// prettier-ignore
const defaultHiddenCols = [
  'language', 'category', 'shipping', 'coupon', 'coupon_cps', 'engagements', 'first_click', 'clicks', 'first_order',
  'orders', 'sales', 'commission',
]

const STORED = 'brand_proposal_mgmt_columns_v1'

/** The choice that this browser remembers. A column that the stored order lacks joins at its end. */
export function useColumnChoice() {
  const keys = columns.value.filter(({ fixed }) => !fixed).map(({ key }) => key)
  const { columnOrder, hiddenCols } =
    local.readJson<{ columnOrder?: string[]; hiddenCols?: string[] }>(STORED) ?? {}
  const choice = ref<ColumnChoice>({
    order: union(Array.isArray(columnOrder) ? columnOrder : [], keys),
    hidden: Array.isArray(hiddenCols) ? hiddenCols : defaultHiddenCols,
  })
  return computed({
    get: () => choice.value,
    set(next) {
      if (keys.every((key) => next.hidden?.includes(key)))
        return void toast.error(t('COLLAB_KEEP_ONE_COLUMN'))
      choice.value = next
      local.write(STORED, JSON.stringify({ columnOrder: next.order, hiddenCols: next.hidden }))
    },
  })
}

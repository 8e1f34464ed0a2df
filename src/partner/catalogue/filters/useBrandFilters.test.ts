/*
 * Drives the brand filters through a real store with a small configuration, then checks the
 * request fields, the chips and the order that result. Nothing is awaited between a change and its
 * check, so the values must follow at once, including those the watcher resets.
 */
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, it } from 'vitest'
import { ref } from 'vue'
import { usePartnerStore } from '@/core/session/partnerStore'
import type { CommonConfig } from '@/core/session/records'
import type { BrandType } from '../list/useBrandList'
import { type BrandFilters, useBrandFilters } from './useBrandFilters'

/**
 * Kitchen stands both under Home and alone at the top. The lone one has no children, so it forms
 * no group and ticking 101 yields one chip. Antarctica has no countries, which tests an area that
 * is its own leaf.
 */
const config = {
  unified_categories: [
    {
      id: 100,
      en_title: 'Home',
      children: [
        { id: 101, en_title: 'Kitchen' },
        { id: 102, en_title: 'Bedding' },
      ],
    },
    { id: 101, en_title: 'Kitchen', children: [] },
  ],
  countries_area: [
    { id: 901, code: 'NA', name_en: 'North America' },
    { id: 902, code: 'EU', name_en: 'Europe' },
    { id: 907, code: 'AN', name_en: 'Antarctica' },
  ],
  countries: [
    { id: 1, name_en: 'United States', continent: 'NA' },
    { id: 4, name_en: 'Canada', continent: 'NA' },
    { id: 3, name_en: 'United Kingdom', continent: 'EU' },
    { id: 6, name_en: 'Germany', continent: 'EU' },
  ],
  currencies: [{ id: 2, simple_name: 'EUR', sign: '€' }],
} as CommonConfig

beforeEach(() => {
  // The new store must be active before `usePartnerStore` is called, here and inside
  // `useBrandFilters`.
  setActivePinia(createPinia())
  usePartnerStore().commonConfig = config
})

/**
 * The refs are handed back so that a test can change kind and marketplace after the filters exist.
 */
const filtersFor = (kind: BrandType = 'dtc') => {
  const type = ref<BrandType>(kind)
  const country = ref('US')
  return { type, country, filters: useBrandFilters(type, country) }
}

it.each<[string, (filters: BrandFilters) => void, object, string[]]>([
  ['nothing', () => {}, {}, []],
  [
    'a category ticked whole, and a part of another continent',
    (filters) => {
      // Both children of Home are ticked, so its own id 100 joins the request.
      filters.categories.value = new Set([101, 102])
      // One of Europe's two countries leaves 902 out.
      filters.areas.value = new Set([3])
    },
    { category: '100,101,102', service_areas: '3' },
    ['Category : Home > All', 'Ships to : Europe > United Kingdom'],
  ],
  [
    'a continent without countries',
    (filters) => (filters.areas.value = new Set([907])),
    { service_areas: '907' },
    ['Ships to : Antarctica > All'],
  ],
  [
    'several of one list, and one taken back',
    (filters) => {
      filters.toggle('approval_type', 'manual')
      filters.toggle('approval_type', 'auto')
      filters.toggle('asset_types', 'text_link')
      filters.toggle('asset_types', 'coupon')
      // The second toggle of 'coupon' takes it back, leaving 'text_link'.
      filters.toggle('asset_types', 'coupon')
      filters.toggle('currency', 2)
      filters.toggle('pricing_model', 'CPS')
    },
    { approval_type: 'manual,auto', asset_types: 'text_link', currency: '2', pricing_model: 'CPS' },
    ['Approval: Manual', 'Approval: Auto', 'Material: Text links', 'Currency: EUR', 'Pricing models: CPS'],
  ],
])('asks for what was ticked: %s', (_, tick, fields, chips) => {
  const { filters } = filtersFor()
  tick(filters)
  expect(filters.fields.value).toEqual(fields)
  expect(filters.chips.value.map(({ text }) => text)).toEqual(chips)
})

it('takes back one group with its chip, and everything at once', () => {
  const { filters } = filtersFor()
  filters.areas.value = new Set([1, 3, 6])
  filters.toggle('approval_type', 'auto')
  // The first chip is North America's, as no category is ticked. Its removal takes 1 and leaves 3
  // and 6, which are all of Europe, so 902 is sent with them.
  filters.chips.value[0]!.remove!()
  expect(filters.fields.value).toEqual({ service_areas: '902,3,6', approval_type: 'auto' })

  filters.turnOrder('acceptance')
  filters.clear()
  expect([filters.fields.value, filters.order.value]).toEqual([{}, undefined])
})

it("drops what other brands don't have when the kind or the marketplace changes", () => {
  const { filters, type, country } = filtersFor('amz')
  filters.amazonCategory.value = 1055398
  filters.toggle('affiliate_type', '3')
  filters.toggle('approval_type', 'auto')
  expect(filters.fields.value).toEqual({ category: '1055398', affiliate_type: '3', approval_type: 'auto' })

  // Marketplace 'DE' resets the category and the affiliate type, while the approval type stays.
  country.value = 'DE'
  expect(filters.fields.value).toEqual({ approval_type: 'auto' })
  const affiliateTypes = () =>
    filters.menus.value.find(({ field }) => field === 'affiliate_type')?.options.map(({ value }) => value)
  // Amazon outside 'US' has no such menu at all.
  expect(affiliateTypes()).toBeUndefined()
  type.value = 'wmt'
  expect(affiliateTypes()).toEqual(['attribution', 'affiliate_vantor'])
})

it('turns an order round when it is chosen again, and ends it the third time', () => {
  const { filters } = filtersFor()
  // The last two picks name different columns in a row: a new column starts at 'desc' whatever
  // came before.
  const seen = ['30_day_epc', '30_day_epc', '30_day_epc', 'acceptance', 'cookie_length'].map((sort) => {
    filters.turnOrder(sort)
    return filters.order.value && Object.values(filters.order.value).join(' ')
  })
  expect(seen).toEqual([
    '30_day_epc desc',
    '30_day_epc asc',
    undefined,
    'acceptance desc',
    'cookie_length desc',
  ])
})

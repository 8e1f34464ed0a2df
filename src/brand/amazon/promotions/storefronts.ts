import { computed } from 'vue'
import { type StoreRule, listAmazonStores, storeOption } from '@/brand/creatives'
import { sayFailure, useLoad } from '@/core/api'
import { useBrandStore } from '@/core/session/brandStore'
import { type Id, sameId } from '@/core/session/records'

interface InStore {
  amazon_shop_id?: Id | null
  country_code?: string
}

/** A record that names no storefront belongs to the first of its country. */
const storefrontOf = (all: StoreRule[], { amazon_shop_id, country_code }: InStore) =>
  all.find((one) =>
    amazon_shop_id ? sameId(one.amazon_shop_id, amazon_shop_id) : one.country_code === country_code,
  )

/** The brand's Amazon storefronts: asked for once by a page, which hands them to its dialogs. */
export function useStorefronts() {
  const store = useBrandStore()
  const list = useLoad(listAmazonStores)
  void list.load().then((answer) => answer && !answer.ok && sayFailure(answer))
  const all = computed(() => list.data.value ?? [])
  const of = (record: InStore) => storefrontOf(all.value, record)

  function signOf(record: InStore) {
    const code = of(record)?.currency_code || 'USD'
    return store.currencies.find(({ simple_name }) => simple_name === code)?.sign ?? code
  }

  return { list, all, options: computed(() => all.value.map(storeOption)), of, signOf }
}

export type Storefronts = ReturnType<typeof useStorefronts>

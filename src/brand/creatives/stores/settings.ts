/*
 * Describes the sync settings of two stores and saves them. `settingsOf` lists a store's fields
 * with their options, `valuesOf` makes a set of values from it, and `useSyncSave` posts such a set
 * if no value is empty. Saving ends in an error message, in a redirect to grant access, or in
 * `done`.
 */
import { useAction } from '@/core/api'
import { leaveFor } from '@/core/links'
import { toast } from '@/core/toast'
import { updateAmazonOnboard } from '@/shared/global/useBrandGlobal'
import { type SyncValues, saveShopifySync, saveWalmartSync } from './stores.api'
import { t } from './texts'

export type Store = 'shopify' | 'walmart'

export interface Setting {
  /**
   * The key under which the chosen value is both read and sent.
   */
  field: keyof SyncValues
  label: string
  /** How the wizard asks for it. */
  question?: string
  /** The first is the default. */
  options: { value: string; label: string; tip?: string }[]
}

/** The two stores spell the same four periods differently. */
const periods = (...codes: [string, string, string, string]) =>
  (
    [
      'MODAL_CREATIVE_PROD_FEED_KEY49',
      'MODAL_CREATIVE_PROD_FEED_KEY50',
      'MODAL_CREATIVE_PROD_FEED_KEY51',
      'MODAL_CREATIVE_PROD_FEED_KEY510',
    ] as const
  ).map((text, nth) => ({ value: codes[nth]!, label: t(text) }))

/**
 * Functions, so that `t` runs at each call and not when the module loads. `periods` pairs codes
 * with texts by position: 'MONTH' and 'monthly' both take the third text.
 */
export const settingsOf: Record<Store, () => Setting[]> = {
  shopify: () => [
    {
      field: 'product_category_sign',
      label: t('MODAL_CREATIVE_PROD_FEED_KEY56'),
      question: t('MODAL_CREATIVE_PROD_FEED_KEY40'),
      options: [
        { value: 'CATEGORY', label: t('MODAL_CREATIVE_PROD_FEED_KEY41'), tip: t('SYNC_TIP_CATEGORY') },
        { value: 'TYPE', label: t('MODAL_CREATIVE_PROD_FEED_KEY42'), tip: t('SYNC_TIP_TYPE') },
        { value: 'OTHER', label: t('MODAL_CREATIVE_PROD_FEED_KEY43') },
      ],
    },
    {
      field: 'product_unique_sign',
      label: t('MODAL_CREATIVE_PROD_FEED_KEY57'),
      question: t('MODAL_CREATIVE_PROD_FEED_KEY44'),
      options: [
        { value: 'PID', label: t('MODAL_CREATIVE_PROD_FEED_KEY45'), tip: t('SYNC_TIP_PID') },
        { value: 'CID', label: t('MODAL_CREATIVE_PROD_FEED_KEY46'), tip: t('SYNC_TIP_CID') },
        { value: 'SKU', label: t('MODAL_CREATIVE_PROD_FEED_KEY47'), tip: t('SYNC_TIP_SKU') },
      ],
    },
    {
      field: 'product_sync_period',
      label: t('MODAL_CREATIVE_PROD_FEED_KEY58'),
      question: t('MODAL_CREATIVE_PROD_FEED_KEY48'),
      options: periods('DAILY', 'WEEKLY', 'MONTH', 'ONCE'),
    },
  ],
  // These carry no `question`, unlike those of Shopify.
  walmart: () => [
    {
      field: 'display_item_type',
      label: `${t('MODAL_CREATIVE_PROD_FEED_KEY42')}:`,
      options: [
        { value: 'by_sku', label: t('MODAL_CREATIVE_PROD_FEED_KEY61_5') },
        { value: 'by_item_id', label: t('MODAL_CREATIVE_PROD_FEED_KEY61_6') },
      ],
    },
    {
      field: 'update_frequency',
      label: t('MODAL_CREATIVE_PROD_FEED_KEY58'),
      options: periods('daily', 'weekly', 'monthly', 'only_once'),
    },
  ],
}

/** A store's settings as they are stored or, without any, their defaults. One that Shopify lacks stays empty. */
export const valuesOf = (store: Store, stored?: SyncValues): SyncValues =>
  Object.fromEntries(
    settingsOf[store]().map(({ field, options }) => [
      field,
      stored?.[field] || (stored && store === 'shopify' ? '' : options[0]!.value),
    ]),
  )

export function useSyncSave(store: Store, done: () => void) {
  // The request is chosen once, so one instance serves one store.
  const { busy, run } = useAction(store === 'shopify' ? saveShopifySync : saveWalmartSync)

  async function save(values: SyncValues) {
    // Stops before any request, for example when `valuesOf` left '' for a field that stored
    // Shopify settings lack.
    if (!Object.values(values).every(Boolean)) return toast.error(t('MODAL_CREATIVE_PROD_FEED_KEY60'))
    const answer = await run({ ...values })
    if (!answer?.ok) return
    // Only Shopify's answer can hold a mode; Walmart's is typed as null, hence the `?.`. A
    // redirect returns early, without the success message and without `done`, since access is
    // still to be granted.
    if (answer.data?.mode === 'redirect') {
      // A falsy result is taken to mean that the page was not left, so an error is shown instead.
      if (!leaveFor(answer.data.auth_url)) toast.error(t('COMMON_MESSAGE_KEY1'))
      return
    }
    toast.success(t('COMMON_MESSAGE_KEY2'))
    done()
    // Not awaited, so it holds up neither `done` nor the end of `save`.
    void updateAmazonOnboard()
  }

  return { busy, save }
}

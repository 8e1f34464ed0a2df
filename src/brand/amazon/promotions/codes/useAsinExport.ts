/*
 * Saves ASIN lists as CSV, for a storefront or for one promo code. Both share one download and its
 * busy flag, so while one runs, a second call does nothing.
 */
import type { Id } from '@/core/session/records'
import { toast } from '@/core/toast'
import { useDownload } from '../../files'
import { missing } from './code'
import { type AmazonPromoCode, getAsins } from './codes.api'

const CSV = 'text/csv;charset=utf-8;'

export function useAsinExport() {
  const { busy, download } = useDownload()
  return {
    busy,
    // Without a storefront no request goes out, just a toast.
    ofStore: (amazon_shop_id: Id | null) =>
      amazon_shop_id
        ? download(() => getAsins({ type: 'white_asin', amazon_shop_id }), 'Whitelist ASINs', { type: CSV })
        : toast.error(missing('PROMOCODE_KEY4')),
    ofCode: ({ id, title = '' }: AmazonPromoCode) =>
      download(() => getAsins({ type: 'promo_code_asin', id }), `Promotion ASINs_${title}`, { type: CSV }),
  }
}

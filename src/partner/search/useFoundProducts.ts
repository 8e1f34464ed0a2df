import { computed, ref, shallowRef, watch } from 'vue'
import { isSilent } from '@/core/api'
import { onBus } from '@/core/bus'
import type { Id } from '@/core/session/records'
import { toast } from '@/core/toast'
import { useHearts } from '@/partner/offers'
import { type FoundProduct, type Platform, listFound } from './search.api'
import { t } from './texts'

const PAGE_SIZE = 25

/** The products behind the ids that the search named, page by page. */
export function useFoundProducts(ids: () => Id[], platform: () => Platform) {
  const products = shallowRef<FoundProduct[]>([])
  /** The last page that came. */
  const pageNum = ref(0)
  const busy = ref(false)
  const failure = ref('')
  const isWhole = computed(() => pageNum.value * PAGE_SIZE >= ids().length)
  let round = 0

  /** The next page, or once more the one that failed. */
  async function loadMore() {
    if (busy.value || isWhole.value) return
    const [asked, first] = [round, pageNum.value * PAGE_SIZE]
    busy.value = true
    failure.value = ''
    const answer = await listFound(platform(), ids().slice(first, first + PAGE_SIZE), pageNum.value + 1)
    if (asked !== round) return
    busy.value = false
    if (answer.ok) {
      products.value = [...products.value, ...answer.data]
      pageNum.value++
    } else if (!isSilent(answer)) {
      failure.value =
        (answer.data as { message?: string } | null)?.message || answer.message || t('AI_PRODUCTS_FAILED')
      // The products' place may be out of sight, below a long reply.
      toast.error(failure.value, { key: 'request' })
    }
  }

  function restart() {
    round++
    products.value = []
    pageNum.value = 0
    busy.value = false
    failure.value = ''
    void loadMore()
  }
  watch(ids, restart)
  onBus('product-refresh', restart)
  useHearts(() => products.value)

  return { products, busy, failure, isWhole, loadMore }
}

import { onScopeDispose, ref, shallowRef, watch } from 'vue'
import { useLoad } from '@/core/api'
import { debounce } from '@/core/timing'
import { type RelatedPartner, listRelatedPartners } from './promo.api'

/** The brand's partners, found by a text and brought page after page. */
export function usePartnerPages() {
  const typed = ref('')
  const partners = shallowRef<RelatedPartner[]>([])
  const { busy, failure, load } = useLoad(listRelatedPartners)
  let keywords = ''
  /** Rises with the answer, so that a page which failed is asked for again. */
  let loaded = 0
  /** Not while a page is on its way; and after a failure only its button asks again. */
  let canGoOn = false

  async function loadNext() {
    canGoOn = false
    const answer = await load(keywords, loaded + 1)
    if (!answer?.ok) return
    loaded++
    partners.value = [...partners.value, ...answer.data.data]
    canGoOn = answer.data.data.length > 0 && partners.value.length < Number(answer.data.total_size ?? 0)
  }

  function restart() {
    keywords = typed.value.trim()
    loaded = 0
    partners.value = []
    void loadNext()
  }
  const restartSoon = debounce(restart, 300)
  watch(typed, () => restartSoon())
  onScopeDispose(restartSoon.cancel)
  restart()

  return { typed, partners, busy, failure, more: () => canGoOn && loadNext(), loadNext }
}

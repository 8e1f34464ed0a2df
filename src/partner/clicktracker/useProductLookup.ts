/*
 * Leads from a typed ASIN to the candidates a channel has for it, and on to the details of the one
 * chosen. lookUp checks the input, clears the former result and loads the candidates; choose then
 * loads the product's details, by itself when the choice is plain. The refs inside keep the last
 * result, while most of what is handed out is hidden as soon as the field no longer matches the
 * ASIN that was asked for.
 */
import { computed, ref, shallowRef } from 'vue'
import { useLoad } from '@/core/api'
import { type Id, sameId } from '@/core/session/records'
import { toast } from '@/core/toast'
import { getAmazonProduct } from '@/partner/offers'
import type { PoolCandidate } from './records'
import { t } from './texts'
import { lookUpProduct } from './tracker.api'

/** From an ASIN to one product. Each step takes away what followed the former one. */
export function useProductLookup(channelId: () => Id | undefined) {
  const asin = ref('')
  const asked = ref('')
  // Typing " b0cxyz" after asking for "B0CXYZ" still counts as the same ASIN.
  const typed = () => asin.value.trim().toUpperCase()
  /** What was found counts only while the field holds what it was found for. */
  const isAsked = computed(() => typed() === asked.value)
  const lookup = useLoad(lookUpProduct)
  const detail = useLoad(getAmazonProduct)
  const chosen = shallowRef<PoolCandidate>()

  // Anything but a real list counts as no candidates, including an answer of null.
  const found = () => (Array.isArray(lookup.data.value?.list) ? lookup.data.value.list : [])

  function choose(candidate?: PoolCandidate) {
    // Without a product id there is nothing to load, so the former choice stays.
    if (!candidate?.product_id) return
    chosen.value = candidate
    // The former product's details go first, or they would show beside the new choice until the
    // load ends.
    detail.data.value = detail.failure.value = undefined
    void detail.load(candidate.product_id)
  }

  async function lookUp(preferred?: Id) {
    const channel = channelId()
    if (!channel) return toast.warning(t('PLEASE_SELECT_THE_CHANNEL'))
    if (!asin.value.trim()) return toast.warning(t('CLICKTRACKER_ENTER_ASIN'))
    // The field is rewritten in its trimmed, upper-case form, so it matches what was asked from
    // the start.
    asin.value = asked.value = typed()
    forget()
    // A failed lookup stops here and leaves its failure for the error text.
    if (!(await lookup.load(channel, asked.value))?.ok) return
    const all = found()
    // A single candidate is chosen at once. Among several only the preferred product is, and
    // without a match the choice is left to the person.
    choose(
      all.length === 1 ? all[0] : all.find(({ product_id }) => preferred && sameId(product_id, preferred)),
    )
  }

  // The details stay loaded but are no longer handed out, since they show only with a choice.
  function forget() {
    chosen.value = lookup.data.value = lookup.failure.value = undefined
  }

  const error = computed(() => {
    const failure = chosen.value ? detail.failure.value : lookup.failure.value
    // Undefined means that nothing has been loaded yet, which is no error; a loaded answer without
    // candidates is one.
    const isEmpty = lookup.data.value !== undefined && !found().length
    return isAsked.value && (failure || isEmpty) ? failure?.message || t('CLICKTRACKER_LOOKUP_FAILED') : ''
  })

  return {
    asin,
    candidates: computed(() => (isAsked.value ? found() : [])),
    chosen: computed(() => (isAsked.value ? chosen.value : undefined)),
    detail: computed(() => chosen.value && detail.data.value),
    busy: computed(() => isAsked.value && (lookup.busy.value || detail.busy.value)),
    error,
    lookUp,
    choose,
    forget,
  }
}

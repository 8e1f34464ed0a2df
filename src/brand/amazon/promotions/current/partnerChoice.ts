/*
 * Keeps a choice of partners as two lists, the ticked ones and the exceptions from "all", with a
 * flag saying which list counts. Toggling and testing go through that flag and so work alike in
 * both modes. For a stored promotion its partners are loaded into the ticked list first. On
 * saving, "all" is turned into ids page by page.
 */
import { computed, shallowRef } from 'vue'
import { sayFailure, useLoad } from '@/core/api'
import type { Id } from '@/core/session/records'
import { listEligiblePartners, listPromotionPartners } from './promotions.api'
import type { PromotionV2Partner } from './records'

const GATHERED_AT_ONCE = 100

export const findPartners = (all: PromotionV2Partner[], search: string) => {
  const wanted = search.trim().toLowerCase()
  // The line break keeps a search from matching across the end of a name and the start of an id.
  // An empty search finds everyone.
  return all.filter(({ channel_name = '', channel_id }) =>
    `${channel_name}\n${channel_id}`.toLowerCase().includes(wanted),
  )
}

/** Whom a promo code is for: the partners ticked one by one, or all eligible ones less those unticked. */
export function usePartnerChoice() {
  const isAll = shallowRef(false)
  const ticked = shallowRef<PromotionV2Partner[]>([])
  const unticked = shallowRef<PromotionV2Partner[]>([])
  const marked = computed(() => (isAll.value ? unticked : ticked).value)
  // Ids are compared as text, so 5 and "5" are the same partner.
  const marks = computed(() => new Set(marked.value.map(({ channel_id }) => String(channel_id))))
  // A mark means chosen in one mode and excepted in the other, so the flag flips the result: with
  // all on, an unmarked partner is chosen.
  const isChosen = ({ channel_id }: PromotionV2Partner) => marks.value.has(String(channel_id)) !== isAll.value

  function toggle(partner: PromotionV2Partner) {
    const others = marked.value.filter(({ channel_id }) => String(channel_id) !== String(partner.channel_id))
    const list = isAll.value ? unticked : ticked
    // A shorter list means that the partner was marked and is now removed. A new array is assigned
    // because a shallowRef doesn't notice changes within the old one.
    list.value = others.length < marked.value.length ? others : [...others, partner]
  }

  function setAll(isOn: boolean) {
    isAll.value = isOn
    // The ticked list is left alone, so turning "all" off brings the earlier ticks back.
    unticked.value = []
  }

  /** Those that a stored code has. Nothing can be chosen or saved until they have come. */
  const stored = useLoad(async (promotion: Id) => {
    const answer = await listPromotionPartners(promotion)
    // If `clear` ran in the meantime, the flag is down and the late answer is dropped. A failed
    // answer leaves the flag up.
    if (answer.ok && isWaiting.value) {
      ticked.value = answer.data
      isWaiting.value = false
    }
    return answer
  })
  const isWaiting = shallowRef(false)
  function loadStored(promotion: Id) {
    isWaiting.value = true
    void stored.load(promotion)
  }

  function clear() {
    setAll(false)
    ticked.value = []
    isWaiting.value = false
  }

  const value = computed(() =>
    isAll.value ? ('all' as const) : ticked.value.map(({ channel_id }) => channel_id),
  )

  /** The ids to save; nothing, and a toast, if they could not be gathered. */
  async function resolveChannelIds(amazon_shop_id: Id) {
    if (value.value !== 'all') return value.value
    // Taken before the first request, so a click during the gathering doesn't alter what is saved.
    const excepted = marks.value
    const ids = new Set<Id>()
    for (let page_num = 1; ; page_num++) {
      const answer = await listEligiblePartners({ amazon_shop_id, page_num, page_size: GATHERED_AT_ONCE })
      if (!answer.ok) return sayFailure(answer)
      const before = ids.size
      for (const { channel_id } of answer.data.data ?? []) ids.add(channel_id)
      // With 250 partners, three pages bring 100, 200 and then 250 ids. A page that adds nothing
      // new also ends the loop, which would otherwise run on if the total were unreadable or
      // larger than what arrives.
      if (ids.size === before || ids.size >= Number(answer.data.total_size))
        return [...ids].filter((id) => !excepted.has(String(id)))
    }
  }

  return {
    isAll,
    ticked,
    unticked,
    value,
    stored,
    isWaiting,
    isChosen,
    toggle,
    setAll,
    loadStored,
    clear,
    resolveChannelIds,
  }
}

export type PartnerChoice = ReturnType<typeof usePartnerChoice>

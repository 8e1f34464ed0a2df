import { computed, watch } from 'vue'
import { useRoute } from 'vue-router'
import { failed } from '@/core/answer'
import { reading, useLoad, withoutToasts } from '@/core/api'
import { onBus, onPull } from '@/core/bus'
import type { Id } from '@/core/session/records'
import { scrollToCard } from '@/shared/collab/details/scroll'
import { collabText } from '@/shared/collab/texts'
import { openPage } from '@/shared/global/brandPages'
import { scope } from '../pages'
import { getProposalDetail, type ProposalDetail } from '../proposals.api'

/** The cards, by the chips and actions that lead to them. */
const cards: Record<string, string> = {
  sign: 'proposal-contracts',
  pay: 'proposal-contracts',
  review: 'proposal-draft',
  launch: 'proposal-posted',
  tracking: 'proposal-shipments',
  coupon: 'proposal-coupons',
}
export const showCardOf = (key: string) => scrollToCard(cards[key] ?? '')

const notFound = () => failed('refused', collabText('COLLAB_NOT_FOUND'))

/** The proposal that the address names. One of a campaign is shown among that campaign's proposals. */
export function useProposalPage() {
  const route = useRoute()
  const read = (key: string) => String(route.query[key] ?? '')
  const isHere = computed(() => route.name === 'brand_proposal_detail')

  function toCampaign(id?: Id) {
    if (!Number(id)) return notFound()
    if (isHere.value) void openPage({ name: 'campaign_proposals', scope, params: { id } })
    return failed('cancelled')
  }

  const proposal = useLoad(async (id: string) => {
    if (read('type') === 'Campaign') return toCampaign(read('campaign_id'))
    if (!id) return notFound()
    const answer = await getProposalDetail(id)
    if (!answer.ok) return answer.outcome === 'refused' && !answer.message ? notFound() : answer
    const found = answer.data
    if (!found) return notFound()
    if (found.route === 'campaign') return toCampaign(found.campaign_id)
    return reading(answer, (): ProposalDetail => ({
      ...found,
      proposal_id: found.proposal_id || id,
      collaboration_type: found.collaboration_type || 'RateCard',
    }))
  })

  watch(
    () => isHere.value && read('id'),
    (id) => {
      if (id === false) return
      proposal.data.value = undefined
      // Whoever has just paid after signing is led here.
      void withoutToasts(() => proposal.load(id))
    },
    { immediate: true },
  )
  // The chat drops the draft from the address when the feedback is sent.
  watch(
    () => read('draft_id'),
    (draft) => isHere.value && !draft && proposal.reload(),
  )
  onBus('pay-api-success', proposal.reload)
  onPull(proposal.reload)

  watch(
    () => proposal.data.value && read('section') === 'content' && read('tab'),
    (tab) => tab && scrollToCard(`proposal-${tab}`),
    { flush: 'post' },
  )
  return proposal
}

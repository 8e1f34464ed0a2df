import { computed, ref } from 'vue'
import { isProgramStatusOff } from '@/shared/global/useBrandGlobal'
import type { Concerned } from '../partners.api'
import type { RelationshipStatus } from '../records'
import { type ActionOrigin, actionsFor } from './partnerActions'
import { useDecision } from './useDecision'

export interface ActionProps {
  origin?: ActionOrigin
  /** Campaigns that partners can be invited to. */
  campaignList?: unknown[]
  /** The list that the partner is shown in. */
  tab?: string
  /** The row's place; a guide points at the first. */
  index?: number
}

/** Which buttons a partner has where it stands. */
export function useActions(props: ActionProps, status: () => RelationshipStatus | undefined) {
  const hasCampaign = computed(() => Boolean(props.campaignList?.length))
  const actions = computed(() =>
    actionsFor({
      origin: props.origin ?? 'grid',
      tab: props.tab,
      status: status(),
      hasCampaign: hasCampaign.value,
    }),
  )
  return { actions, hasCampaign, isGuided: computed(() => props.origin === 'list' && props.index === 0) }
}

/** The question before partners are removed or taken back. Without an answer it stays, to be sent again. */
export function useBlocking() {
  const isAsking = ref(false)
  const { busy, decide } = useDecision()
  async function block(whom: Concerned, isBlocked = false) {
    if (isProgramStatusOff()) return false
    const answer = await decide(isBlocked ? 'unblock' : 'terminated', whom)
    if (answer?.ok || answer?.outcome === 'refused') isAsking.value = false
    return Boolean(answer?.ok)
  }
  return { isAsking, busy, block }
}

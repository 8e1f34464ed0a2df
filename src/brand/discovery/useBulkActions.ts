/*
 * Follows, unfollows or invites the ticked rows together, with a busy flag for each of the two
 * requests. Both read the ticks at the moment of the call. Following also announces each row on
 * the bus, where the lists on the page pick it up.
 */
import { ref } from 'vue'
import { setFollow, useValidCampaigns } from '@/brand/partners'
import { useAction } from '@/core/api'
import { $bus } from '@/core/bus'
import { toast } from '@/core/toast'
import { isProgramStatusOff } from '@/shared/global/useBrandGlobal'
import { type Kind, idIn } from './kinds'
import { t } from './texts'

/** What is done with all ticked rows at once, one thing at a time. A failure leaves the ticks. */
export function useBulkActions<Row>(kind: Kind<Row>, ticked: () => Row[], clearTicks: () => void) {
  const campaigns = useValidCampaigns()
  const isPerson = kind.key === 'uid'

  const { busy: followLoading, run } = useAction(setFollow)
  async function follow(isOn: boolean) {
    // Taken before the request, so that ticks changed while it runs don't alter which rows are
    // announced.
    const ids = ticked().map(idIn(kind))
    if (!(await run(isPerson ? { uid: ids.join(',') } : { site_id: ids.join(',') }, isOn))?.ok) return
    toast.success(t(isOn ? 'COMPONENT_PUBLISHER_BENLIST_KEY9' : 'COMPONENT_PUBLISHER_BENLIST_KEY8'))
    for (const id of ids) $bus.emit('fresh-follow', { id, follow: !isOn, isPerson })
    clearTicks()
  }

  const batchInviteLoading = ref(false)
  async function invite() {
    // A second call during a running invitation is dropped, not queued.
    if (batchInviteLoading.value || isProgramStatusOff()) return
    batchInviteLoading.value = true
    await kind.invite(ticked(), campaigns.value.length > 0)
    batchInviteLoading.value = false
  }

  return { followLoading, batchInviteLoading, follow, invite }
}

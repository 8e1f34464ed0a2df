/*
 * Ties the cancel request to a confirming dialog, whose result decides on the success message and
 * goes back to the caller.
 */
import { useAction } from '@/core/api'
import type { Id } from '@/core/session/records'
import { toast } from '@/core/toast'
import { collabText } from '@/shared/collab/texts'
import { ask } from '@/shared/dialogs/ask'
import { cancelProposal } from './proposals.api'
import { t } from './texts'

/** Cancels a proposal once the brand is sure; says whether it is canceled. */
export function useCancelling() {
  const { run } = useAction(cancelProposal)
  return async (id: Id) => {
    const isCanceled = await ask({
      title: t('COLLAB_CANCEL_CONFIRM'),
      button: t('CONFIRM'),
      cancel: collabText('CANCEL'),
      danger: true,
      // Without an answer from run this gives undefined, which does not count as success.
      work: async () => (await run(id))?.ok,
    })
    if (isCanceled) toast.success(t('COLLAB_CANCEL_SUCCESS'))
    return isCanceled
  }
}

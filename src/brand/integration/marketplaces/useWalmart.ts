import { useAction } from '@/core/api'
import { toast } from '@/core/toast'
import { t } from '../texts'
import { connectWalmart } from './marketplaces.api'

/** Asks for Walmart's page of authorisation; `go` says whether its address could be opened. */
export function useWalmart(go: (address: string | undefined) => boolean) {
  const { busy, run } = useAction(connectWalmart)

  async function authorise() {
    const answer = await run()
    if (answer?.ok && !go(answer.data?.walmartAuthorizeUri))
      toast.error(answer.message || t('COMMON_MESSAGE_KEY1'))
  }
  return { busy, authorise }
}

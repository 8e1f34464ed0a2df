import { type Answer, useAction } from '@/core/api'
import { toast } from '@/core/toast'

/** Changes to a saved list: one at a time, and busy until the list has come again, so that none builds on an old one. */
export function useChange(list: { reload(): Promise<unknown> }, doneText: () => string) {
  const { busy, run } = useAction(async (request: () => Promise<Answer<unknown>>) => {
    const answer = await request()
    if (answer.ok) {
      toast.success(doneText(), { duration: 2000 })
      await list.reload()
    }
    return answer
  })
  return {
    busy,
    change: async (request: () => Promise<Answer<unknown>>) => Boolean((await run(request))?.ok),
  }
}

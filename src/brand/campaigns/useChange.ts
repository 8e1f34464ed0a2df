import { type Answer, useAction } from '@/core/api'
import { toast } from '@/core/toast'

type Request = () => Promise<Answer<unknown>>

/** Changes to a saved list: one at a time, and busy until the list has come again, so that none builds on an old one. */
export function useChange(list: { reload(): Promise<unknown> }, doneText: () => string) {
  const { busy, run } = useAction(async (request: Request, said: string) => {
    const answer = await request()
    if (answer.ok) {
      if (said) toast.success(said, { duration: 2000 })
      await list.reload()
    }
    return answer
  })
  return {
    busy,
    change: async (request: Request, said = doneText()) => Boolean((await run(request, said))?.ok),
  }
}

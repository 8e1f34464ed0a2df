import type { Problem } from '@/shared/forms/problems'
import { type MerchantInfoUpdate, updateMerchantInfo } from '@/brand/merchant'
import { useEditor } from '../useEditor'

/** The editor of one text value. It closes whatever the answer; an empty or unchanged value isn't sent. */
export function useSetting(
  stored: () => string,
  updateOf: (value: string) => MerchantInfoUpdate,
  problem?: (value: string) => Problem,
) {
  const editor = useEditor(() => ({ value: stored() }), {
    rules: ({ value }) => ({ value: problem?.(value) }),
    async send({ value }) {
      const answer = value && value !== stored() ? await updateMerchantInfo(updateOf(value)) : undefined
      close()
      return answer
    },
  })
  function close(): void {
    editor.close()
  }
  return editor
}

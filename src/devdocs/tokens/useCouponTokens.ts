/*
 * Loads the coupon tokens as soon as it is called, and loads them again after each successful
 * application. The list counts as busy while an application is running too.
 */
import { computed } from 'vue'
import { reading, useAction, useLoad } from '@/core/api'
import { toast } from '@/core/toast'
import { type CouponTokenRecord, applyForCouponToken, listCouponTokens } from './tokens.api'

export function useCouponTokens() {
  // An answer without a list gives an empty one.
  const list = useLoad(async () => reading(await listCouponTokens(), (data) => data?.list ?? []))
  const applying = useAction(applyForCouponToken)
  void list.load()

  async function apply({ medium_id }: CouponTokenRecord) {
    if (!medium_id) return void toast.error('Error')
    const answer = await applying.run(medium_id)
    if (!answer?.ok) return
    toast.success(answer.message)
    await list.load()
  }

  return { list: { ...list, busy: computed(() => list.busy.value || applying.busy.value) }, apply }
}

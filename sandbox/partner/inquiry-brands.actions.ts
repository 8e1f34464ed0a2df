/*
 * Finds brands that the user has joined by name or id for the inquiry form, at most 25 unless the
 * request sets a limit.
 */
import type { findJoinedBrands } from '@/partner/inquiries/inquiries.api'
import { actions, brands, partner, relations } from '~sandbox/core'

export default actions({
  'payments/select_brand': partner<typeof findJoinedBrands>(({ world, me, input }) => {
    // Relations are per channel. Filtering the brands by them, and not the reverse, lists a brand
    // once even when several channels have joined.
    const joined = world.get(relations).filter(({ uid, status }) => uid === me.uid && status === 'adopt')
    return world
      .get(brands)
      .filter(
        ({ id, sitename }) => joined.some(({ brand }) => brand === id) && input.finds('q', sitename, id),
      )
      .slice(0, input.number('limit', 25))
      .map(({ id, m_id, sitename }) => ({ id, m_id, sitename }))
  }),
})

/*
 * Lists the brands to choose from in payments: those with orders or, on request, the joined ones
 * that match the keywords.
 */
import type { ReportBrand } from '@/partner/reports/table/report'
import { actions, brands, partner, relations } from '~sandbox/core'
import { brandsWithOrders } from '~sandbox/world/earnings/facts'

export default actions({
  'payments/select_brand': partner<ReportBrand[]>((call) => {
    const { world, me, input } = call
    if (!input.flag('joined')) return brandsWithOrders(call)
    // Relations hold only brand ids, so names come from `brands`. The limit applies after
    // filtering, and so counts matches only.
    const joined = world.get(relations).filter(({ uid, status }) => uid === me.uid && status === 'adopt')
    return world
      .get(brands)
      .filter(
        ({ id, sitename }) =>
          joined.some(({ brand }) => brand === id) && input.finds('keywords', sitename, id),
      )
      .slice(0, input.number('limit', 25))
      .map(({ id, m_id, sitename }) => ({ id, m_id, sitename }))
  }),
})

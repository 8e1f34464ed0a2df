/*
 * Collects what a brand still has to do into one list: connecting the shop, money matters,
 * partners waiting for approval and proposals. The order of the array is the order of the answer.
 */
import type { fetchTodos } from '@/brand/dashboard/dashboard.api'
import { actions, brand, type BrandCall } from '~sandbox/core'
import { moneyTodos } from '~sandbox/world/billing/todos'
import { proposalTodos } from '~sandbox/world/campaigns/proposals'
import { kindOf, peopleListed } from '~sandbox/world/influencers/people'
import { isConnected } from '~sandbox/world/integration/setups.records'
import { listed } from '~sandbox/world/partners/partners'

/** As the "Pending" tabs count: influencers by person, publishers by channel. */
function waitingPartners(call: BrandCall) {
  const people = peopleListed(call).new_partners.filter(({ partner }) => kindOf(partner) === 'influencer')
  const counts = { influencer: people.length, publisher: listed(call).new_partners.length }
  const some = Object.entries(counts).filter(([, count]) => count)
  // One influencer and two publishers give '1 influencer and 2 publishers wait for your approval';
  // a single publisher gives '1 publisher waits for your approval'. A kind with a count of 0 is
  // left out.
  const names = some.map(([kind, count]) => `${count} ${kind}${count === 1 ? '' : 's'}`)
  const isOne = counts.influencer + counts.publisher === 1
  return (
    names.length && {
      type: 'pending_partners',
      desc: `${names.join(' and ')} ${isOne ? 'waits' : 'wait'} for your approval`,
    }
  )
}

export default actions({
  'account/todo_list': brand<typeof fetchTodos>((call) => {
    const { world, brand } = call
    const all = [
      !isConnected(world, brand) && {
        type: 'integration_setup',
        desc: 'Connect your shop, so that orders can be tracked',
      },
      ...moneyTodos(world, brand),
      waitingPartners(call),
      ...proposalTodos(world, brand.id),
    ]
    // Drops the false or 0 that an entry gives when there is nothing to do.
    return all.flatMap((todo) => todo || [])
  }),
})

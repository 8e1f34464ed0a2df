import type { fetchTodos } from '@/brand/dashboard/dashboard.api'
import { actions, brand, relations } from '~sandbox/core'
import { moneyTodos } from '~sandbox/world/billing/todos'
import { proposalTodos } from '~sandbox/world/campaigns/proposals'
import { isConnected } from '~sandbox/world/integration/setups.records'

export default actions({
  'account/todo_list': brand<typeof fetchTodos>(({ world, brand }) => {
    const waiting = world
      .get(relations)
      .filter(({ brand: id, status, invited }) => id === brand.id && status === 'verifing' && !invited)
    const all = [
      !isConnected(world, brand) && {
        type: 'integration_setup',
        desc: 'Connect your shop, so that orders can be tracked',
      },
      ...moneyTodos(world, brand),
      waiting.length && {
        type: 'pending_partners',
        desc:
          waiting.length === 1
            ? '1 partner waits for your approval'
            : `${waiting.length} partners wait for your approval`,
      },
      ...proposalTodos(world, brand.id),
    ]
    return all.flatMap((todo) => todo || [])
  }),
})

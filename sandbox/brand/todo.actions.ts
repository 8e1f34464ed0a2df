import type { fetchTodos } from '@/brand/dashboard/dashboard.api'
import { actions, brand, moneyText, relations } from '~sandbox/core'

const LOW_BALANCE = 500

export default actions({
  'account/todo_list': brand<typeof fetchTodos>(({ world, brand }) => {
    const waiting = world
      .get(relations)
      .filter(({ brand: id, status, invited }) => id === brand.id && status === 'verifing' && !invited)
    const balance = moneyText(brand.balance, brand.currency)
    const all = [
      brand.isNew && { type: 'integration_setup', desc: 'Connect your shop, so that orders can be tracked' },
      brand.isNew && { type: 'initial_deposit', desc: 'Make your first deposit, so that partners can apply' },
      !brand.isNew &&
        brand.balance < LOW_BALANCE && {
          type: 'low_balance',
          desc: `Balance is low: ${balance} left for commission`,
        },
      waiting.length && {
        type: 'pending_partners',
        desc:
          waiting.length === 1
            ? '1 partner waits for your approval'
            : `${waiting.length} partners wait for your approval`,
      },
    ]
    return all.flatMap((todo) => todo || [])
  }),
})

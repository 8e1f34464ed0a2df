import { computed } from 'vue'
import type { Id } from '@/core/session/records'
import { useBrandGlobal } from '@/shared/global/useBrandGlobal'
import { withSymbol } from './money'

/** The account's balance, and amounts in its base currency. */
export function useMoney() {
  const { accountDetails, symbol } = useBrandGlobal()
  return {
    balance: computed(() => accountDetails.value.merchant.balance_amount || '0'),
    locked: computed(() => accountDetails.value.merchant.prepaid_locked),
    money: (amount: Id | null | undefined) => withSymbol(amount, symbol.value),
  }
}

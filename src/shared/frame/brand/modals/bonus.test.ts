/*
 * Checks which typed amounts count as a bonus and what payment is made of one.
 */
import { expect, it } from 'vitest'
import { bonusPayment, isBonusAmount } from './bonus'

// Number would read '1e3', '12.' and ' 5' as 1000, 12 and 5, so the pattern has to refuse these;
// '0' and '0.00' fail for not being above zero.
it('takes plain amounts above zero only', () => {
  const refused = ['0', '0.00', '-5', '1e3', '12.', ' 5', '']
  expect(['12.5', ...refused].filter(isBonusAmount)).toEqual(['12.5'])
})

it.each([
  [
    { campaign_id: 7, proposal_id: 9 },
    { payment_type: 'bonus', campaign_id: 7, proposal_id: 9 },
  ],
  [{ proposal_id: 9 }, { payment_type: 'bonus', proposal_id: 9 }],
  [{}, { payment_type: 'partner_bonus' }],
])('pays a bonus for %o', (collaboration, expected) => {
  expect(bonusPayment({ uid: 5, ...collaboration }, '12.5', 'Thanks', 'EUR')).toEqual({
    type: 'pay',
    amount: 12.5,
    data: { userid: 5, bonus: 12.5, remark: 'Thanks', currency: 'EUR', ...expected },
  })
})

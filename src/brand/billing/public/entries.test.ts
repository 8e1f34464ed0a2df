import { expect, it } from 'vitest'
import { storedEntries, withFee } from './entries'

it.each([
  ['100', { fee: '4.99', total: '104.99' }],
  ['10', { fee: '0.50', total: '10.50' }],
  ['250', { fee: '12.47', total: '262.47' }],
  ['12abc', { fee: '0.60', total: '12.60' }],
  ['0', { fee: '0.00', total: '0.00' }],
  ['', undefined],
])('adds the fee to "%s"', (amount, sums) => expect(withFee(amount)).toEqual(sums))

it.each(['{broken', '7', '{"payment_type":"1","amount":5}'])('begins blank where %s is stored', (stored) => {
  localStorage.setItem('partner-payment-data', stored)
  expect(storedEntries()).toMatchObject({ payment_type: [], amount: '', payment_method: 'stripe' })
})

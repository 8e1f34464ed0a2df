/*
 * Keeps the cards a business group pays with. A card is added in steps: setup_secret hands out a
 * secret, add_pay_method spends it and stores the card, and verify_pay_method clears wantsCode for
 * a card whose bank asks for a code. The handlers change the stored records in place, so
 * pay.actions sees the new state at once.
 */
import type {
  AddedCard,
  fetchLockedAmount,
  fetchSetupSecret,
  listCards,
} from '@/brand/billing/cards/cards.api'
import { actions, brand, refuse } from '~sandbox/core'
import { lockedOf } from '~sandbox/world/billing/prepayments.records'
import { cardAsked, cards, groupOf, savedCards, secrets, type Card } from './cards.records'

const CODE = '123456'

/**
 * Compares by identity, which works because savedCards gives the stored records and not copies.
 * The former default loses its flag in the same pass.
 */
function makeDefault(card: Card, among: Card[]) {
  for (const other of among) other.isDefault = other === card
}

export default actions({
  'account/account_info': brand<typeof fetchLockedAmount>(({ world, brand }) => ({
    prepaid_locked: lockedOf(world, brand.id),
  })),

  'payment/remote_pay_method_list': brand<typeof listCards>((call) =>
    savedCards(call).map(({ id, last4, name, isDefault, isAutoRecharge, wantsCode }) => ({
      id,
      card: { last4, exp_month: 4, exp_year: new Date().getFullYear() + 2 },
      billing_details: { name },
      is_default: Number(isDefault),
      is_auto_recharge: Number(isAutoRecharge),
      need_verify: Number(wantsCode),
    })),
  ),

  'payment/setup_secret': brand<typeof fetchSetupSecret>(({ world }) => {
    const client_secret = `secret${world.newId()}`
    world.get(secrets).add(client_secret)
    return { public_key: 'sandbox', client_secret }
  }),

  /** The provider's stand-in writes what it knows of the card into the id. */
  'payment/add_pay_method': brand<AddedCard>((call) => {
    // An id such as pm_secret900_4444_A Buyer gives secret900, 4444 and A Buyer. Deleting the
    // secret both checks and spends it, so it can add one card only; an id of another shape yields
    // no known secret and is refused.
    const { world, input, me } = call
    const [, secret = '', last4 = '', name = ''] =
      /^pm_(\w+?)_(\d{4})_(.*)$/.exec(input.text('stripe_payment_method')) ?? []
    if (!world.get(secrets).delete(secret)) refuse(1, 'This card was not set up')
    const card: Card = {
      id: world.newId(),
      group: groupOf(call),
      last4,
      name,
      isSaved: input.flag('is_save'),
      isDefault: false,
      isAutoRecharge: input.flag('auto_recharge'),
      wantsCode: last4 === '3155',
    }
    // The card is stored before makeDefault runs, because savedCards reads this same list.
    world.get(cards).push(card)
    if (input.flag('is_default')) makeDefault(card, savedCards(call))
    // The card is stored by now, but pay refuses it until the code has been entered.
    if (card.wantsCode)
      world.text(me.phone, { body: `Your bank's code for the card ending in ${last4}`, code: CODE })
    return { id: card.id, need_verify: Number(card.wantsCode) }
  }),

  'payment/verify_pay_method': brand((call) => {
    if (call.input.text('code') !== CODE) refuse(1, 'This is not the code that your bank sent')
    cardAsked(call).wantsCode = false
  }),

  'payment/set_default_pay_method': brand((call) => makeDefault(cardAsked(call), savedCards(call))),

  'payment/update_pay_auto': brand((call) => {
    cardAsked(call).isAutoRecharge = call.input.flag('auto_recharge')
  }),

  'payment/del_pay_method': brand((call) => {
    const card = cardAsked(call)
    if (card.isDefault) refuse(1, 'The default card cannot be deleted')
    // Splices the stored array itself, since a filtered copy would leave the card in the world.
    const all = call.world.get(cards)
    all.splice(all.indexOf(card), 1)
  }),
})

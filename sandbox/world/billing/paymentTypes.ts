/*
 * Turns a payment request into a price and an effect that waits for the money. `purchaseOf` picks
 * a function by the call's `payment_type`; it checks the request, looks up what is to be paid and
 * returns a `Purchase`. Bills, balances and statuses are changed in `settle`, so a quote can be
 * asked for without one. An open bill is marked as paid in place, while most new purchases write a
 * bill that is paid from the start through `addBill`.
 */
import {
  addOrder,
  brands,
  changeOrder,
  convert,
  feeOn,
  now,
  partners,
  partsOf,
  refuse,
  relations,
  toCents,
  type BrandCall,
} from '~sandbox/core'
import { BRAND_PRICE, addBrand, checkNewBrand } from '../account/group'
import { bookingOf } from '../campaigns/booking'
import { campaignBonus, proposalPayment } from '../campaigns/payments'
import { rateCardBonus, rateCardPayment } from '../proposals/payment'
import { mediaCampaignAsked } from '../media/media.records'
import { billsOf, groupBills, isCredit, ordersOfBill, type Bill } from './bills.records'
import { prepayments } from './prepayments.records'

/** What a payment is for. Amounts are in the currency of the brand that pays. */
export interface Purchase {
  price: number
  /** The platform's, on top. */
  fee?: number
  /** Runs once, when the money has moved; what it gives back joins the answer's data. */
  settle(method: string): object | void
}

/** An amount of one of the group's brands, in the currency of the one acted for. */
export const inOwnCurrency = ({ world, brand }: BrandCall, of: { brand: number; amount: number }) =>
  toCents(convert(of.amount, world.get(brands).find(({ id }) => id === of.brand)!.currency, brand.currency))

/** Writes what was just paid among the brand's bills. */
export function addBill(
  { world, brand }: Pick<BrandCall, 'world' | 'brand'>,
  told: Pick<Bill, 'type' | 'description' | 'amount' | 'paid_type'> & Partial<Bill>,
) {
  // Fresh numbers are only defaults: `told` is spread last below, so a caller can set its own
  // numbers, status or time.
  const numbers = { id: world.newId(), type_id: world.newId(), payment_id: world.newId() }
  billsOf(world, brand).unshift({ ...numbers, brand: brand.id, paid_status: 'paid', time: now(), ...told })
}

/**
 * The limits are tested on the result of `toCents`, so the amount that was checked is the one that
 * gets charged. 200,000 itself still passes and 0 doesn't; NaN fails the first comparison and is
 * refused as well.
 */
function typedAmount({ input }: BrandCall, field: string) {
  const amount = toCents(input.number(field))
  return amount > 0 && amount <= 200_000 ? amount : refuse(1, 'This amount cannot be paid')
}

/**
 * Gives back the very row that it was handed, not a copy, so that `settle` can mark it in place.
 * The type parameter lets bills and prepayments share the check.
 */
function stillOpen<Owed extends { paid_status: string }>(owed: Owed | undefined) {
  if (!owed) refuse(1, 'This bill does not belong to your account')
  if (owed.paid_status !== 'unpaid') refuse(1, `This bill is ${owed.paid_status} already`)
  return owed
}

/** Partners get their commission once the brand has paid for it. */
function payOut({ world }: BrandCall, bill: Bill) {
  // A bill covers the one order it names, or a month's orders by `billOf`. Parts with a status
  // other than "effective" stay as they are.
  for (const order of ordersOfBill(world, bill))
    changeOrder(world, order, (copy) =>
      partsOf(copy)
        .filter(({ status }) => status === 'effective')
        .forEach((part) => (part.status = 'paid')),
    )
}

/** A bill that is named by one of its numbers. All but those of "withdraw" are paid under their own kind. */
const openBill =
  (number: 'type_id' | 'payment_id', field: string = number) =>
  (call: BrandCall): Purchase => {
    // The search runs over all brands of the user, not just the one acted for. The bill may thus
    // be in another currency, which is why its price is converted.
    const { world, me, input } = call
    const asked = input.text('payment_type')
    // A type that ends in "fee" or "_admin" must be asked for by its own name, as with
    // "support_fee". The rest, such as "performance_bonus", answer to "withdraw". Credits are left
    // out, since they aren't owed.
    const isOfKind = (bill: Bill) =>
      !isCredit(bill) &&
      asked === (bill.type.endsWith('fee') || bill.type.endsWith('_admin') ? bill.type : 'withdraw')
    const bill = stillOpen(
      groupBills(world, me.brands).find((one) => one[number] === input.number(field) && isOfKind(one)),
    )
    return {
      price: inOwnCurrency(call, bill),
      settle(paid_type) {
        // No second bill is written here: the open one becomes the paid one, and keeps its amount
        // in its own brand's currency.
        Object.assign(bill, { paid_status: 'paid', paid_type })
        payOut(call, bill)
      },
    }
  }

/**
 * `purchaseOf` passes the call alone, so a deposit that comes through the table reads its amount
 * from "bonus".
 */
export function deposit(call: BrandCall, field = 'bonus'): Purchase {
  const price = typedAmount(call, field)
  return {
    price,
    settle(paid_type) {
      // The sum goes through `toCents` again because adding fractions is inexact: 0.1 + 0.2 gives
      // 0.30000000000000004.
      call.brand.balance = toCents(call.brand.balance + price)
      addBill(call, { type: 'deposit', description: 'Deposit', amount: price, paid_type })
    },
  }
}

/**
 * Fits a campaign payment, which brings its own bill, to a `Purchase`. The bill lacks only the
 * method, known when the money moves.
 */
const forCampaign = (
  call: BrandCall,
  { bill, settle }: ReturnType<typeof proposalPayment | typeof campaignBonus>,
): Purchase => ({
  price: bill.amount,
  settle(paid_type) {
    // Comes before the bill, so that nothing is billed if it throws.
    settle()
    addBill(call, { ...bill, paid_type })
  },
})

/** By `payment_type`. Each is asked for the quote, and again when the money moves: it refuses what can't be paid by then. */
const paymentTypes: Record<string, (call: BrandCall) => Purchase> = {
  default: deposit,
  withdraw: openBill('type_id', 'withdraw_id'),
  fee: openBill('payment_id'),
  support_fee: openBill('payment_id'),
  deal_site_fee_admin: openBill('type_id'),
  create_sub_merchant_admin: openBill('type_id'),
  partner_bonus_admin: openBill('type_id'),
  pay_proposal: (call) =>
    call.input.text('collaboration_type') === 'RateCard'
      ? rateCardPayment(call)
      : forCampaign(call, proposalPayment(call)),
  bonus(call) {
    const amount = typedAmount(call, 'bonus')
    // A nullish answer from `rateCardBonus` passes the bonus on to the campaigns. The amount has
    // been checked by then for both.
    return rateCardBonus(call, amount) ?? forCampaign(call, campaignBonus(call, amount))
  },

  deal_site_fee(call) {
    // `book` is only handed over here; the placement is made in `settle`.
    const { offer, book } = bookingOf(call)
    const price = Number(offer.price)
    return {
      price,
      settle(paid_type) {
        book()
        addBill(call, {
          type: 'deal_site_ad_proposal',
          description: `${offer.promo_type} of ${offer.site_name}`,
          amount: price,
          paid_type,
        })
      },
    }
  },

  create_sub_merchant(call) {
    // Stands outside `settle`, so that a quote already refuses what can't be added. The bill goes
    // to the brand that pays, not to the new one.
    checkNewBrand(call)
    return {
      price: BRAND_PRICE,
      settle(paid_type) {
        addBrand(call)
        addBill(call, {
          type: 'create_sub_merchant_admin',
          description: `New brand: ${call.input.text('sitename')}`,
          amount: BRAND_PRICE,
          paid_type,
        })
      },
    }
  },

  media_campaign(call) {
    const campaign = mediaCampaignAsked(call)
    if (campaign.status !== 'unpaid') refuse(1, 'This campaign is not waiting for a payment')
    // The budget is in dollars, whatever the brand's currency.
    const price = toCents(convert(Number(campaign.campaign_budget), 'USD', call.brand.currency))
    return {
      price,
      settle(paid_type) {
        // Changes the campaign's own record, so asking to pay it again is refused by the status
        // check above.
        campaign.status = 'paid'
        addBill(call, { type: 'media_campaign', description: campaign.asin, amount: price, paid_type })
      },
    }
  },

  pre_payment(call) {
    const { world, me, input } = call
    const asked = stillOpen(
      world
        .get(prepayments)
        .find(({ id, brand }) => id === input.number('pre_payment_id') && me.brands.includes(brand)),
    )
    return {
      price: inOwnCurrency(call, asked),
      // `void` drops the record that `Object.assign` returns; it would otherwise join the answer's
      // data. The lock makes the amount count in `lockedOf`.
      settle: () => void Object.assign(asked, { paid_status: 'paid', isLocked: true }),
    }
  },

  partner_bonus(call) {
    const { world, brand, input } = call
    const price = typedAmount(call, 'bonus')
    // The bonus goes to the channel of the partner's relation with this brand, so a partner
    // without one can't be paid.
    const { uid, channel } =
      world.get(relations).find((one) => one.brand === brand.id && one.uid === input.number('userid')) ??
      refuse(1, 'This partner does not work with you')
    // Relies on each relation's `uid` having a partner.
    const { first_name } = world.get(partners).find((partner) => partner.uid === uid)!
    const fee = feeOn(price)
    return {
      price,
      fee,
      settle(paid_type) {
        // The order has to exist first, as the bill keeps its id for `ordersOfBill`. It carries
        // the bonus alone, whereas the bill also includes the fee.
        const order = addOrder(world, brand, {
          uid,
          channel,
          type: 'merchant_bonus',
          status: 'effective',
          commission: price,
        })
        const description = `Bonus for ${first_name}: ${input.text('remark')}`
        addBill(call, {
          type: 'partner_bonus',
          description,
          amount: toCents(price + fee),
          paid_type,
          order: order.id,
        })
      },
    }
  },
}

/**
 * "default" is a key that a call has to send, not a fallback: a type that the table lacks is
 * refused.
 */
export const purchaseOf = (call: BrandCall) =>
  (paymentTypes[call.input.text('payment_type')] ?? refuse(1, 'This cannot be paid here'))(call)

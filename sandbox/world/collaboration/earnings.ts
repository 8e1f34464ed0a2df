/*
 * Collects what a partner has earned or may expect from campaigns as flat `Earning` entries, and
 * turns such entries into totals or a filtered page. `totalsOf` and `earningsPage` take any list
 * of entries, so those from other kinds of proposals can be mixed in. Each amount stays in its
 * entry's own currency until `totalsOf` converts it.
 */
import { orderBy, sumBy, uniq } from 'es-toolkit'
import type { EarningRow } from '@/partner/collaboration/earnings/earnings'
import { convert, page, toCents, wholeAddress, type PartnerCall } from '~sandbox/core'
import { currencyOf } from '~sandbox/core/lists'
import { PARTICIPATING } from '../campaigns/moves'
import { brandOf, campaignOf, currencyCode, paymentsOf } from '../campaigns/proposals'
import type { Proposal } from '../campaigns/proposals.records'
import { ownProposals } from './campaigns'

/** Of any kind of proposal. */
export interface Earning extends Pick<
  EarningRow,
  'type' | 'proposal_id' | 'proposal_no' | 'collaboration_name' | 'campaign_id' | 'campaign_name'
> {
  /**
   * Id of the brand, by which `earningsPage` looks up the name and logo. It is left out of the
   * finished row.
   */
  brand: number
  /** In `currency`; of free products their number. */
  amount: number
  currency: string
  paid_time: number
}

/** What was paid stands in the bills; samples and gift cards count with the payment. */
export function campaignEarnings(call: PartnerCall) {
  const { world, partner } = call
  const own = ownProposals(call)
  // Splits a proposal into one entry for each kind of pay and drops those that are zero: a price
  // of 200, no gift card and two products give a `proposal_price` of 200 and a `free_product` of
  // 2. The last change of the proposal serves as the time of payment.
  const agreed = (proposal: Proposal): Earning[] => {
    const campaign = campaignOf(world, proposal)
    const amounts = {
      proposal_price: proposal.price,
      gift_card: proposal.giftCard,
      free_product: proposal.products.length,
    }
    return Object.entries(amounts)
      .filter(([, amount]) => amount)
      .map(([type, amount]) => ({
        ...{
          type: type as Earning['type'],
          amount,
          currency: currencyCode(campaign),
          paid_time: proposal.changed,
        },
        ...{ brand: proposal.brand, proposal_id: proposal.id },
        ...{ campaign_id: proposal.campaign, campaign_name: campaign.fields.name },
      }))
  }
  // Several proposals can share a campaign, so the campaigns are made unique first; otherwise its
  // payments would count once per proposal. `uniq` compares objects by identity. Types that end in
  // 'bonus' become one kind, and the rest count as the price.
  const paid = uniq(own.map((one) => campaignOf(world, one))).flatMap((campaign) =>
    paymentsOf(world, campaign)
      .filter(({ uid }) => uid === partner.uid)
      .map(({ type, amount, time, brand, proposal_id, campaign_id }): Earning => ({
        ...{ amount, brand, proposal_id, campaign_id, campaign_name: campaign.fields.name, paid_time: time },
        type: type.endsWith('bonus') ? 'bonus' : 'proposal_price',
        currency: brandOf(world, campaign).currency,
      })),
  )
  // The price is taken out here because the bills in `paid` already hold it, and keeping it would
  // count the money twice.
  const inKind = own
    .flatMap((one) => (one.status === 'Paid' ? agreed(one) : []))
    .filter(({ type }) => type !== 'proposal_price')
  return {
    earnings: [...paid, ...inKind],
    estimated: own.filter(({ status }) => PARTICIPATING.includes(status)).flatMap(agreed),
  }
}

/** In dollars. */
export function totalsOf(all: Earning[]) {
  const of = (type: Earning['type']) => all.filter((one) => one.type === type)
  // Each entry is converted before adding, since the list may mix currencies. Free products skip
  // this step below, their amount being a number of pieces.
  const dollars = (type: Earning['type']) =>
    toCents(sumBy(of(type), ({ amount, currency }) => convert(amount, currency)))
  return {
    ...{ money: dollars('proposal_price'), bonus: dollars('bonus'), giftcard: dollars('gift_card') },
    products: sumBy(of('free_product'), ({ amount }) => amount),
  }
}

export function earningsPage(call: PartnerCall, all: Earning[]) {
  const { world, input } = call
  // The id is the position in the whole list, given before any filter, so a row keeps its id
  // whichever filters are set.
  const rows = all.map(({ brand, currency, ...earning }, id) => {
    const { m_id, sitename, logo } = brandOf(world, { brand })
    return {
      ...earning,
      id,
      m_id,
      brand_name: sitename,
      brand_logo: wholeAddress(call, logo),
      currency_id: currencyOf(currency).id,
    }
  })
  // All conditions must hold together, but a proposal may be found by its id or by its number.
  // Without an end time the range stays open, by way of Infinity.
  const found = rows.filter(
    (row) =>
      input.allows('compensation', row.type) &&
      (['m_id', 'campaign_id'] as const).every((field) => input.allows(field, row[field] ?? '')) &&
      [row.proposal_id, row.proposal_no].some((id) => input.allows('proposal_id', id ?? '')) &&
      row.paid_time >= input.number('start_time') &&
      row.paid_time <= input.number('end_time', Infinity),
  )
  // Sorting comes before paging, so that the newest entries fill the first page. The brands come
  // from all rows, not the found ones, so a filter doesn't take the other brands out of the
  // choice.
  return {
    ...page(orderBy(found, ['paid_time'], ['desc']), input),
    brands: Object.fromEntries(rows.map(({ m_id, brand_name }) => [m_id, brand_name])),
  }
}

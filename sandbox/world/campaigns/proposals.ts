import { escape, groupBy, sumBy } from 'es-toolkit'
import type { CampaignInfluencer } from '@/brand/campaigns/proposals/proposals.api'
import { brands, channels, convert, partners, refuse, toCents, wholeAddress } from '~sandbox/core'
import type { BrandCall, Call, World } from '~sandbox/core'
import { countries, currencies } from '~sandbox/core/lists'
import { billsOf } from '../billing/bills.records'
import { campaigns, type Campaign } from './campaigns.records'
import { AT_WORK, namesOf, proposalsIn, proposalsOf } from './moves'
import type { Proposal } from './proposals.records'
import { shipmentsOf } from './shipments'

/**
 * Expects the campaign to exist; a proposal with an unknown one would give undefined in spite of
 * the type.
 */
export const campaignOf = (world: World, proposal: Proposal) =>
  world.get(campaigns).find(({ fields }) => fields.id === proposal.campaign)!
/**
 * Takes anything with a brand id, so both proposals and campaigns fit.
 */
export const brandOf = (world: World, { brand }: { brand: number }) =>
  world.get(brands).find(({ id }) => id === brand)!
export const partnerOf = (world: World, { uid }: { uid: number }) =>
  world.get(partners).find((one) => one.uid === uid)!
/**
 * The campaign's id is made a number to match the list; an unknown currency counts as USD.
 */
export const currencyCode = ({ fields }: Campaign) =>
  currencies.find(({ id }) => id === Number(fields.currency_id))?.simple_name ?? 'USD'

/**
 * Both name fields get the same name, since a partner has only one here.
 */
export function namedPartner(call: Call, of: { uid: number }) {
  const { name, avatar } = partnerOf(call.world, of)
  return { uname: name, nickname: name, avatar: wholeAddress(call, avatar) }
}

/** When it was approved, if ever. */
export const approvalOf = ({ log }: Proposal) => log.find(({ event }) => event === 'Approved')?.created_time

/**
 * Another brand's proposal gets the same answer as one that does not exist.
 */
export const brandsProposal = ({ world, brand, input }: BrandCall, field = 'proposal_id') =>
  proposalsIn(world).find((one) => one.brand === brand.id && one.id === input.number(field)) ??
  refuse(1, 'This proposal does not exist')

/** What it asks, as both sides read it. */
export const payFields = (proposal: Proposal, { fields }: Campaign) => ({
  currency_id: fields.currency_id,
  price_money_amount: proposal.price.toFixed(2),
  cps_type: fields.cps_type,
  cps_amount: proposal.cps ? proposal.cps.toFixed(2) : '',
  price_gift_card_amount: proposal.giftCard.toFixed(2),
  price_free_product_list: proposal.products.join(','),
})

/**
 * Keys are the events of the log. Words in braces are filled in by `historyOf`, and an event
 * without a sentence here is shown by its bare name.
 */
const tellings: Record<string, string> = {
  Applied: '{partner} sent a proposal',
  Edited: '{partner} changed the proposal',
  Invited: '{brand} invited {partner}',
  InvitationDeclined: '{partner} declined the invitation',
  Declined: '{brand} declined the proposal',
  Canceled: '{partner} cancelled the proposal',
  BrandCanceled: '{brand} withdrew the invitation',
  Approved: '{brand} approved the proposal',
  DraftUpload: '{partner} handed in a draft',
  DraftUpdate: '{partner} updated a draft',
  DraftReturn: '{brand} asked for changes to a draft',
  DraftExpired: 'A draft is overdue',
  ContentUpload: '{partner} handed in a post',
  ContentUpdate: '{partner} updated a post',
  ApproveDraft: '{brand} approved the draft',
  Posted: '{partner} posted everything',
  Paid: '{brand} paid the proposal',
  ProposalBonus: '{brand} gave a bonus of {detail}',
  Expired: 'A deadline passed',
  Terminated: 'The proposal was terminated',
}

/** The log in words, for the brand. */
export function historyOf(world: World, proposal: Proposal) {
  // The keys have to match the gaps in `tellings`.
  const names = { partner: partnerOf(world, proposal).name, brand: brandOf(world, proposal).sitename }
  // The result is HTML with the filled gaps in bold, so names and details are escaped first. A
  // bonus with the detail 25.00 reads as the brand's name, then "gave a bonus of 25.00".
  return proposal.log.map(({ event, detail = '', created_time }) => ({
    created_time,
    content: (tellings[event] ?? event).replace(
      /\{(\w+)\}/g,
      (_, gap: keyof typeof names) => `<b>${escape({ ...names, detail }[gap])}</b>`,
    ),
  }))
}

/** A partner's proposals to this brand, for the partner's profile. */
export const relationshipsOf = ({ world, brand }: BrandCall, uid: number) =>
  proposalsIn(world)
    .filter((one) => one.brand === brand.id && one.uid === uid)
    .map((one) => ({
      name: campaignOf(world, one).fields.name,
      status: AT_WORK.includes(one.status) ? 'Approved' : one.status,
      history: historyOf(world, one),
    }))

/** The bills are the one record of what was paid. */
export const paymentsOf = (world: World, campaign: Campaign) =>
  billsOf(world, brandOf(world, campaign)).filter(
    ({ campaign_id, paid_status }) => campaign_id === campaign.fields.id && paid_status === 'paid',
  )

/** In the campaign's currency. */
export function spentOn(world: World, campaign: Campaign, partner?: number) {
  // Without a partner the bills of all partners count. The sum is in the brand's currency, in
  // which the bills are written.
  const paid = sumBy(paymentsOf(world, campaign), ({ uid, amount }) =>
    !partner || uid === partner ? amount : 0,
  )
  // Converts the sum once, not bill by bill, so that rounding does not add up.
  return toCents(convert(paid, brandOf(world, campaign).currency, currencyCode(campaign)))
}

/** One row a partner: who works on any proposal is in a relationship, others are what their latest says. */
export function influencersOf(call: BrandCall, campaign: Campaign) {
  const { world } = call
  // Drops proposals whose status has no relation, so a partner who has only applied gets no row.
  const related = proposalsOf(world, campaign).filter((one) => namesOf(one).relation)
  // Each group keeps the order of the list, oldest first, and is never empty. The rows themselves
  // come by ascending uid, as number-like keys do in an object.
  return Object.values(groupBy(related, ({ uid }) => uid)).map((own): CampaignInfluencer => {
    const { uid, name, avatar, country } = partnerOf(world, own[0]!)
    const relations = own.map((one) => namesOf(one).relation!)
    // Only channels with status 1 count, both for the followers and for the platforms.
    const accounts = world.get(channels).filter((one) => one.uid === uid && one.status === 1)
    const followers = sumBy(accounts, (one) => one.followers)
    // The id is that of the oldest related proposal. Engagement is taken as 4% of the followers,
    // so 1200 give 48. A partner with `Removed`, `Relationship` and `Declined` is shown as
    // `Relationship`; without the middle one it would be `Declined`, the latest.
    return {
      ...{ id: own[0]!.id, userid: uid, uname: name, campaign_id: campaign.fields.id, followers },
      avater: wholeAddress(call, avatar),
      platforms: accounts.map(({ c_name, host }) => ({ platform: c_name, host })),
      city: { GB: 'bristol', DE: 'hamburg' }[country] ?? '',
      country: countries.find(({ code }) => code === country)?.id,
      contents_total: own.flatMap(({ tasks }) => tasks.flatMap(({ posts }) => posts)).length,
      spend: spentOn(world, campaign, uid),
      engagement: Math.round(followers * 0.04),
      status: relations.includes('Relationship') ? 'Relationship' : relations.at(-1)!,
    }
  })
}

/** What waits for a brand on its dashboard, campaign by campaign. */
export function proposalTodos(world: World, brand: number) {
  // Each entry is counted on its own, so one proposal can wait both for a draft review and for a
  // tracking code.
  const waiting: [type: string, what: string, waits: (one: Proposal) => boolean][] = [
    ['proposal_applied', 'your answer', ({ status }) => status === 'Applied'],
    ['proposal_posted', 'payment', ({ status }) => status === 'Posted'],
    [
      'draft_awaiting',
      'your review',
      ({ status, tasks }) =>
        AT_WORK.includes(status) && tasks.some((task) => task.status === 'awaiting_review'),
    ],
    [
      'proposal_not_tracking_code',
      'a tracking code',
      (one) => AT_WORK.includes(one.status) && shipmentsOf(world, one).some(({ code }) => !code),
    ],
  ]
  return world
    .get(campaigns)
    .filter((campaign) => campaign.brand === brand)
    .flatMap((campaign) =>
      waiting.flatMap(([type, what, waits]) => {
        const { length } = proposalsOf(world, campaign).filter(waits)
        const who = length === 1 ? '1 proposal waits' : `${length} proposals wait`
        const { id, name } = campaign.fields
        return length ? { type, campaign_id: id, desc: `${who} for ${what}: ${name}` } : []
      }),
    )
}

/*
 * Handles campaigns and the proposals partners make for them: browsing, applying, declining,
 * cancelling, reminding a brand of payment, writing to it and counting progress. The two lists
 * share the filters in fits, each handing over its own amounts and tasks. Proposals change status
 * through move, or start with begin, and the actions look up the campaign or proposal and make
 * their checks before they write. Detail and the filling action are open, while the others need a
 * partner.
 */
import { escape, orderBy, uniqBy } from 'es-toolkit'
import type {
  getCampaign,
  getProposalCounts,
  listCampaigns,
  listProposals,
} from '@/partner/collaboration/campaigns/campaigns.api'
import { actions, brands, now, open, page, partner, partnerUsers, refuse, toCents } from '~sandbox/core'
import type { Call, Input, PartnerCall } from '~sandbox/core'
import { campaigns, isOngoing, type Campaign } from '~sandbox/world/campaigns/campaigns.records'
import { AT_WORK, begin, invitationOf, move, namesOf } from '~sandbox/world/campaigns/moves'
import { brandOf, campaignOf } from '~sandbox/world/campaigns/proposals'
import {
  brandLine,
  brandTypeOf,
  campaignDetail,
  campaignRow,
  checkUnrestricted,
  entriesOf,
  mayApply,
  ownProposals,
  partnersProposal,
  progressOf,
} from '~sandbox/world/collaboration/campaigns'
import { campaignEarnings, totalsOf } from '~sandbox/world/collaboration/earnings'
import { post } from '~sandbox/world/messaging/chat.records'
import { noticeToBrand } from '~sandbox/world/messaging/notices.records'
import { termsOf } from './terms'

const asked = ({ world, input }: Call, field: string) =>
  world.get(campaigns).find(({ fields }) => fields.id === input.number(field)) ??
  refuse(1, 'This campaign does not exist')

/**
 * A filter that was not sent lets everything through. That test has to come first, because some()
 * on an empty list is false and would drop campaigns without values.
 */
const allowsAny = (input: Input, field: string, values: (string | number)[]) =>
  !input.list(field).length || values.some((value) => input.allows(field, value))

/** The filters that both lists have. `pay` holds the amounts of price, commission, gift card and products. */
function fits({ world, input }: PartnerCall, campaign: Campaign, pay: unknown[], tasks = campaign.tasks) {
  const { m_id, sitename } = brandOf(world, campaign)
  // The amounts are matched by position, so callers must keep this order. For [100, 0, 0, 2] the
  // kinds are proposal_price and free_product.
  const kinds = ['proposal_price', 'cps', 'gift_card', 'free_product'].filter((_, nth) => Number(pay[nth]))
  const all = (field: 'platform' | 'format') => tasks.flatMap((task) => entriesOf(task[field]))
  return (
    input.finds('search_word', campaign.fields.name, sitename) &&
    input.allows('m_id', m_id) &&
    allowsAny(input, 'compensation', kinds) &&
    allowsAny(input, 'platform', all('platform')) &&
    allowsAny(input, 'content_format', entriesOf(all('format').join().toLowerCase()))
  )
}

/**
 * Gives one entry per brand however many rows it has, to fill the choices of the brand filter.
 */
const brandsAmong = ({ world }: Call, rows: { brand: number }[]) =>
  uniqBy(rows, ({ brand }) => brand)
    .map((row) => brandOf(world, row))
    .map(({ m_id, sitename }) => ({ m_id, sitename }))

const directionOf = (input: Input) => (input.text('sort_by') === 'asc' ? 'asc' : 'desc')

export default actions({
  'campaign/campaign_list': partner<typeof listCampaigns>((call) => {
    const { world, input, partner } = call
    const own = ownProposals(call)
    // The brand must have its program switched on as well; a campaign that is ongoing by itself
    // does not suffice.
    const running = world.get(campaigns).filter((one) => isOngoing(one) && brandOf(world, one).program_status)
    const invited = running.filter((one) => invitationOf(world, one, partner.uid))
    // New means that none of the partner's proposals names the campaign.
    const fresh = running.filter(({ fields }) => !own.some(({ campaign }) => campaign === fields.id))
    // A status other than invited or new falls back to the running campaigns.
    const found = ({ invited, new: fresh }[input.text('status')] ?? running).filter((one) => {
      const { pay_per_content_amount_upper, cps_upper, gift_card_amount_upper, free_product_enable } =
        one.fields
      const brand = brandOf(world, one)
      const places = one.fields.location.map(({ country_id }) => country_id ?? 0)
      return (
        fits(call, one, [
          pay_per_content_amount_upper,
          cps_upper,
          gift_card_amount_upper,
          free_product_enable,
        ]) &&
        input.allows('brand_type', brandTypeOf(brand).name) &&
        input.allows('cateIds', brand.category) &&
        allowsAny(input, 'geo', places)
      )
    })
    // Without a known sort key the campaigns keep the order they have in the world. Sorting comes
    // before paging, or it would order a single page at a time.
    const by = ({ launch_date: 'start_time', end_date: 'end_time' } as const)[input.text('sort')]
    const { data, total_page } = page(
      by ? orderBy(found, [({ fields }) => fields[by]], [directionOf(input)]) : found,
      input,
    )
    // The invitation count and the brands come from the lists before filtering, so they do not
    // shrink as the partner narrows the search.
    return {
      ...{ total_page, invite_count: invited.length, brands: brandsAmong(call, running) },
      data: data.map((one) => campaignRow(call, one, partner.uid)),
    }
  }),

  /** For measuring: sixty further running campaigns make a list of more than 200 cards. */
  'outside/fill_campaigns': open(({ world }) => {
    const all = world.get(campaigns)
    const [model] = all as [Campaign]
    // The copies are shallow: each has its own fields object and id but shares tasks and other
    // nested values with the first campaign, so changing those in place would show in all of them.
    // There must be a campaign to copy.
    for (let nth = 0; nth < 60; nth++) all.push({ ...model, fields: { ...model.fields, id: world.newId() } })
  }),

  'campaign/campaign_detail': open<typeof getCampaign>((call) => {
    // Open to visitors too. Without a partner session that matches a partner user, the detail is
    // built for uid 0.
    const session = call.world.sessions.get(call.token)
    const me = call.world
      .get(partnerUsers)
      .find(({ uname }) => session?.mode === 'partner' && uname === session.user)
    return campaignDetail(call, asked(call, 'id'), me?.uid ?? 0)
  }),

  'campaign/declined_invited': partner((call) => {
    const invitation = invitationOf(call.world, asked(call, 'id'), call.partner.uid)
    move(invitation ?? refuse(1, 'This invitation is no longer open'), 'InvitationDeclined')
  }),

  'campaign/save_proposal': partner((call) => {
    const { world, input, partner } = call
    const campaign = asked(call, 'campaign_id')
    checkUnrestricted(call, campaign.brand)
    if (!mayApply(world, campaign, partner.uid)) refuse(1, 'You cannot apply to this campaign')
    // termsOf can still refuse, so it runs before move and begin; a faulty form then leaves the
    // former proposal's status and terms as they were.
    const terms = termsOf(call, campaign)
    // With a proposal_id this edits that proposal; without one it answers an open invitation, and
    // if there is none a new proposal begins below.
    const former = input.has('proposal_id')
      ? partnersProposal(call)
      : invitationOf(world, campaign, partner.uid)
    if (former && former.campaign !== campaign.fields.id) refuse(1, 'This proposal is for another campaign')
    // An invitation that is taken up becomes Applied, while sending an Applied proposal again
    // makes it Edited.
    if (former) move(former, former.status === 'Applied' ? 'Edited' : 'Applied')
    Object.assign(former ?? begin(world, campaign, partner.uid, 'Applied'), terms)
  }),

  'campaign/cancel_proposal': partner((call) => move(partnersProposal(call), 'Canceled')),
  'campaign/terminate_proposal': partner((call) => move(partnersProposal(call), 'Terminated')),

  'campaign/remind_payment': partner((call) => {
    const proposal = partnersProposal(call)
    if (proposal.status !== 'Posted') refuse(1, 'This proposal does not wait for payment')
    // Keeps the time of the latest reminder; a further one overwrites it.
    proposal.reminded = now()
    const { name } = campaignOf(call.world, proposal).fields
    // The notice is markup, so both names are escaped before they go into it.
    noticeToBrand(
      call,
      proposal.brand,
      `<b>${escape(call.partner.name)}</b> asks to be paid for "${escape(name)}".`,
    )
  }),

  'campaign/campaign_send': partner((call) => {
    const { world, input, partner } = call
    const brand =
      world.get(brands).find(({ m_id }) => m_id === input.number('m_id')) ??
      refuse(1, 'This brand does not exist')
    checkUnrestricted(call, brand.id)
    const content = input.text('content') || refuse(1, 'The message is empty')
    post(world, brand, partner.uid, 'partner', escape(content), { title: input.text('title') })
  }),

  'campaign/proposal_list': partner<typeof listProposals>((call) => {
    const { world, input } = call
    // Proposals without a list name are dropped here, which is what lets the status filter below
    // rely on one being there.
    const own = ownProposals(call).filter((one) => namesOf(one).list)
    const found = own.filter((one) => {
      const campaign = campaignOf(world, one)
      // Takes the campaign's task for its format but puts in the platform chosen in the proposal.
      // The platform filter thus tests what the partner offered, not the whole choice the campaign
      // gave.
      const tasks = one.tasks.flatMap(({ task, platform }) =>
        campaign.tasks.filter(({ id }) => id === task).map((asked) => ({ ...asked, platform })),
      )
      const pay = [one.price, one.cps, one.giftCard, one.products.length]
      return input.allows('status', namesOf(one).list!) && fits(call, campaign, pay, tasks)
    })
    const { data, total_page } = page(orderBy(found, ['changed'], [directionOf(input)]), input)
    return {
      ...{ total_page, brands: brandsAmong(call, own) },
      data: data.map((one) => {
        const campaign = campaignOf(world, one)
        return {
          ...{ ...progressOf(one, campaign), ...brandLine(call, campaign) },
          ...{ campaign_id: one.campaign, campaign_name: campaign.fields.name, status_time: one.changed },
        }
      }),
    }
  }),

  'campaign/proposal_overview': partner<typeof getProposalCounts>((call) => {
    const { world } = call
    const own = ownProposals(call)
    // Counts proposals whose group is among those given, so Pending and Declined together make
    // appliedCount.
    const count = (...groups: string[]) => own.filter((one) => groups.includes(namesOf(one).group!)).length
    const { earnings, estimated } = campaignEarnings(call)
    const { money, bonus } = totalsOf(earnings)
    const taskList = own
      .filter(({ status }) => AT_WORK.includes(status))
      .flatMap((one) => {
        const { fields, tasks } = campaignOf(world, one)
        return one.tasks
          .filter(({ status }) => status !== 'completed')
          .map(({ id, task, platform, status, review, post }) => {
            // A task that its campaign no longer has still gets a row, with quantity 1 and no
            // format.
            const { quantity = 1, format = '' } = tasks.find((asked) => asked.id === task) ?? {}
            return {
              ...{ id, platform, status, quantity, format: String(format) },
              ...{ campaign_id: fields.id, campaign_name: fields.name },
              next_due_date: status === 'to_be_posted' ? post : review,
            }
          })
      })
    // Tasks come with the nearest date first: the posting deadline once a task is to be posted,
    // the review deadline before that. Bonuses count in earnings to date, while the estimate takes
    // the money alone.
    return {
      appliedCount: count('Pending', 'Declined'),
      participatingCount: count('Participating'),
      completedCount: count('Completed'),
      closedCount: count('Expired', 'Terminated', 'Canceled'),
      taskList: orderBy(taskList, ['next_due_date'], ['asc']),
      earningsToDate: toCents(money + bonus),
      estimatedEarnings: totalsOf(estimated).money,
    }
  }),
})

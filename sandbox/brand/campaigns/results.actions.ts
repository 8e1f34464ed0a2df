/*
 * Shows what a campaign has brought in: drafts, posts, coupon requests, payments and totals, and
 * takes the brand's answers to drafts and coupons. The lists take the campaign's proposals or
 * payments, turn them into rows, filter and sort them and return one page. Drafts, posts and
 * coupons also return the values their filters can offer. Approving a coupon that carries a
 * commission adds an attribution record as well.
 */
import { orderBy, uniq } from 'es-toolkit'
import type {
  getTotals,
  listCouponRequests,
  listDrafts,
  listPayments,
  listPosts,
} from '@/brand/campaigns/results/results.api'
import { actions, now, page, refuse, wholeAddress } from '~sandbox/core'
import type { BrandCall } from '~sandbox/core'
import { currencyOf } from '~sandbox/core/lists'
import { campaigner, named } from '~sandbox/world/campaigns/campaigns'
import { proposalsIn, proposalsOf } from '~sandbox/world/campaigns/moves'
import { campaignOf, namedPartner, partnerOf, paymentsOf } from '~sandbox/world/campaigns/proposals'
import type { Proposal, ProposalTask } from '~sandbox/world/campaigns/proposals.records'
import { brandsDraft, draftIdOf, postsOf, tasksAmong, work } from '~sandbox/world/campaigns/tasks'
import { attributions } from '~sandbox/world/commission/tools.records'
import { cardProposals } from '~sandbox/world/proposals/proposals.records'
import { totalsOf } from './totals'

const askedProposals = (call: BrandCall) => proposalsOf(call.world, named(call, 'campaign_id'))

/**
 * Keyed by the partner's id, so a partner with several rows appears once.
 */
const namesAmong = ({ world }: BrandCall, rows: { proposal: Proposal }[]) =>
  Object.fromEntries(rows.map(({ proposal }) => [proposal.uid, partnerOf(world, proposal).name]))

/** Those that the four filters let through, and what these can choose from. */
function filtered<Row extends { proposal: Proposal; task: ProposalTask }>(call: BrandCall, rows: Row[]) {
  const { input } = call
  // The choices come from all rows given and not from the found ones. Otherwise picking one
  // partner would remove the others from the filter.
  return {
    found: rows.filter(
      ({ proposal, task }) =>
        input.allows('uid', proposal.uid) &&
        input.allows('proposal_id', proposal.id) &&
        input.allows('task_id', task.id) &&
        input.allows('platform', task.platform),
    ),
    choices: {
      influencers: namesAmong(call, rows),
      tasks: uniq(rows.map(({ task }) => task.id)),
      proposals: uniq(rows.map(({ proposal }) => proposal.id)),
      platforms: uniq(rows.map(({ task }) => task.platform)),
    },
  }
}

/**
 * Also decides which tasks count as drafts: a status missing here gives undefined, and draft_list
 * drops the task.
 */
const draftStatuses: Record<string, string> = {
  awaiting_review: 'await',
  to_be_posted: 'approved',
  completed: 'approved',
}

/**
 * One entry per coupon, each with its proposal beside it, since the coupon alone does not tell
 * whose it is. A proposal without coupons adds nothing.
 */
const couponsAmong = <Of extends Pick<Proposal, 'coupons'>>(all: Of[]) =>
  all.flatMap((proposal) => proposal.coupons.map((coupon) => ({ proposal, coupon })))

/**
 * Answers a coupon request for both calls, approving and declining. It searches campaign proposals
 * and card proposals alike and accepts only a coupon on a proposal of this brand.
 */
function decide({ world, brand, input }: BrandCall, status: 'approved' | 'declined') {
  const found =
    couponsAmong([...proposalsIn(world), ...world.get(cardProposals)]).find(
      ({ proposal, coupon }) => proposal.brand === brand.id && coupon.id === input.number('coupon_id'),
    ) ?? refuse(1, 'This coupon does not exist')
  // A coupon is answered once. This also keeps a repeated approval from adding a second
  // attribution.
  if (found.coupon.status !== 'pending') refuse(1, 'This coupon has been answered already')
  found.coupon.status = status
  return found
}

export default actions({
  'campaign/draft_list': campaigner<typeof listDrafts>((call) => {
    // Tasks without a draft status are removed before filtering, so they do not show among the
    // choices either.
    const { found, choices } = filtered(
      call,
      tasksAmong(askedProposals(call)).filter(({ task }) => draftStatuses[task.status]),
    )
    // The status filter runs after the mapping because it compares the names of draftStatuses and
    // not the task's own status.
    const rows = found
      .map(({ proposal, task }) => ({
        ...namedPartner(call, proposal),
        ...{ id: task.id, task_id: task.id, draft_id: draftIdOf(task), url: wholeAddress(call, task.draft) },
        ...{ userid: proposal.uid, proposal_id: proposal.id },
        ...{ status: draftStatuses[task.status]!, updated_time: task.changed ?? 0 },
      }))
      .filter(({ status }) => call.input.allows('status', status))
    // Descending by text puts "await" before "approved", so drafts that need an answer come first,
    // and within each group the last changed.
    return { ...page(orderBy(rows, ['status', 'updated_time'], ['desc', 'desc']), call.input), ...choices }
  }),

  'campaign/post_list': campaigner<typeof listPosts>((call) => {
    const { found, choices } = filtered(call, postsOf(call, askedProposals(call)))
    // A row is one post, so a task with two posts gives two rows with the same created_time, the
    // time the task last changed.
    const rows = found.map(({ proposal, task, post }) => ({
      ...{ ...post, ...namedPartner(call, proposal), proposal_id: proposal.id },
      ...{ created_time: task.changed ?? 0, balance_suspended: task.isSuspended ? 1 : 0 },
    }))
    // Any other sort gives undefined, and the rows then keep the order in which postsOf returned
    // them.
    const by = ({ most_viewed: 'views', latest: 'created_time' } as const)[call.input.text('sort')]
    return { ...page(by ? orderBy(rows, [by], ['desc']) : rows, call.input), ...choices }
  }),

  'campaign/approve_draft': campaigner((call) => {
    const { proposal, task } =
      brandsDraft(call, call.input.number('id')) ?? refuse(1, 'This draft does not exist')
    // Reached only with a draft that was found: an unknown id is refused above.
    work(proposal, task, 'ApproveDraft')
  }),

  'campaign/custom_coupon_list': campaigner<typeof listCouponRequests>((call) => {
    const { input } = call
    // Kept apart from the rows so that the names and proposal ids offered below are not narrowed
    // by the filters.
    const all = couponsAmong(askedProposals(call))
    // A request passes only if partner, proposal, status and attribution all match. Attribution is
    // no stored field: a commission other than zero reads as "support".
    const rows = all
      .map(({ proposal, coupon }) => ({
        ...coupon,
        ...namedPartner(call, proposal),
        uid: proposal.uid,
        proposal_id: proposal.id,
      }))
      .filter(
        (row) =>
          (['uid', 'proposal_id', 'status'] as const).every((field) => input.allows(field, row[field])) &&
          input.allows('attribution', Number(row.attribution_commission) ? 'support' : 'not_support'),
      )
    return {
      ...page(orderBy(rows, ['created_time'], ['desc']), input),
      influencers: namesAmong(call, all),
      proposal_ids: uniq(all.map(({ proposal }) => proposal.id)),
    }
  }),

  'campaign/approved_custom_coupon': campaigner((call) => {
    const { world } = call
    // Comes first because it refuses unknown and answered coupons, and the attribution must not be
    // added for those.
    const { proposal, coupon } = decide(call, 'approved')
    // Without a commission the approval is complete, and no attribution is needed.
    if (!Number(coupon.attribution_commission)) return
    // The "card" field tells the two kinds apart: a card proposal ends with its own coupon, a
    // campaign proposal with the campaign.
    const end_time = Number(
      'card' in proposal ? proposal.coupon?.duration_end : campaignOf(world, proposal).fields.end_time,
    )
    // Starts at the approval. A commission of type "percent" gets the unit "%", any other type
    // "ORIC".
    world.get(attributions).unshift({
      ...{ id: world.newId(), brand: proposal.brand, publisher_uid: proposal.uid, coupon: coupon.code },
      aff_ba: coupon.attribution_commission,
      aff_ba_unit: coupon.attribution_commission_type === 'percent' ? '%' : 'ORIC',
      ...{ start_time: now(), end_time },
    })
  }),
  'campaign/declined_custom_coupon': campaigner((call) => void decide(call, 'declined')),

  'campaign/report_overview': campaigner<typeof getTotals>((call) => totalsOf(call, named(call))),

  'campaign/payment_list': campaigner<typeof listPayments>((call) => {
    const { world, brand, input } = call
    // A payment without a partner id is looked up as partner 0. For the filter, a type ending in
    // "bonus" counts as Bonus and the rest as Proposal.
    const rows = paymentsOf(world, named(call))
      .map(({ uid = 0, amount, time, proposal_id, type }) => ({
        ...{ ...namedPartner(call, { uid }), amount, proposal_id, type, created_time: time },
        ...{ qx_overview: 0, currency_id: currencyOf(brand.currency).id },
      }))
      .filter(
        ({ type, uname }) =>
          input.allows('type', type.endsWith('bonus') ? 'Bonus' : 'Proposal') &&
          input.finds('keywords', uname),
      )
    // Read by its start and end: "amount_asc" sorts by amount upwards, while an empty text sorts
    // by time with the newest first.
    const sort = input.text('sort')
    return page(
      orderBy(
        rows,
        [sort.startsWith('amount') ? 'amount' : 'created_time'],
        [sort.endsWith('asc') ? 'asc' : 'desc'],
      ),
      input,
    )
  }),
})

/*
 * Shows a brand the proposals and influencers of a campaign and carries out its answers to them.
 * Lists are built as finished rows first, then filtered, sorted and cut into a page, because
 * filters and sorting read values that exist only on the row. Answers find the proposal or
 * invitation and hand it to move, and approving may also add a sample shipment.
 */
import { orderBy } from 'es-toolkit'
import type {
  CampaignInfluencer,
  CampaignProposal,
  getProposal,
  getProposalsOverview,
  listInfluencers,
  listProposals,
  TaskCount,
} from '@/brand/campaigns/proposals/proposals.api'
import { actions, page, refuse, toCents, wholeAddress, type BrandCall, type Input } from '~sandbox/core'
import { feedRow } from '~sandbox/world/account/feed'
import { campaigner, named, ownProducts } from '~sandbox/world/campaigns/campaigns'
import type { Campaign } from '~sandbox/world/campaigns/campaigns.records'
import { invitationOf, move, proposalsOf } from '~sandbox/world/campaigns/moves'
import {
  brandsProposal,
  campaignOf,
  historyOf,
  influencersOf,
  partnerOf,
  payFields,
  spentOn,
} from '~sandbox/world/campaigns/proposals'
import type { Proposal, ProposalTask } from '~sandbox/world/campaigns/proposals.records'
import { addShipment, deliveryOf, reportsOn, shipmentsOf } from '~sandbox/world/campaigns/shipments'

/** The brand's names for where a task stands. */
const counted: Record<ProposalTask['status'], TaskCount> = {
  unstarted: 'unstarted',
  awaiting_review: 'draft_uploaded',
  to_be_revised: 'draft_returned',
  to_be_posted: 'draft_approved',
  completed: 'completed',
  expired: 'expired',
}

/**
 * Describes one task by its files and links, the draft first and the posts after it.
 */
function contentOf(call: BrandCall, { id, status, platform, draft, posts }: ProposalTask) {
  const content_list = [
    ...(draft ? [{ content_type: 'file', content_url: wholeAddress(call, draft) }] : []),
    ...posts.map((content_url) => ({ content_type: platform, content_url })),
  ]
  // The last entry stands for the task: the last post if there is one, otherwise the draft,
  // otherwise an empty text. With a draft and posts p1 and p2 it is p2.
  const content_url = content_list.at(-1)?.content_url ?? ''
  // A completed task is called "posted" here, although the task counts of the same row call it
  // "completed".
  return {
    task_id: id,
    content_list,
    content_url,
    status: status === 'completed' ? 'posted' : counted[status],
  }
}

/**
 * Builds the list row from the proposal, its partner, its shipments and its reports. The filters
 * of the proposals call work on these fields, so renaming one or changing its values changes what
 * they match.
 */
function rowOf(call: BrandCall, campaign: Campaign, proposal: Proposal): CampaignProposal {
  const { id, uid, status, tasks, products, coupons, created } = proposal
  const { name, avatar } = partnerOf(call.world, proposal)
  const delivery = deliveryOf(call.world, proposal)
  // Only the last of the proposal's reports shows in the row, and without any the report status is
  // undefined.
  const report = reportsOn(call.world, [proposal]).at(-1)
  // Every state gets a count, also zero. One task awaiting review and one completed give
  // draft_uploaded 1, completed 1 and 0 for the rest.
  const counts = Object.entries(counted).map(([state, count]) => [
    count,
    tasks.filter((task) => task.status === state).length,
  ])
  // Without products free_sample is an empty text and not "0", and two products give "2".
  return {
    ...{ id, status, userid: uid, uname: name, nickname: name, created_time: created },
    ...payFields(proposal, campaign),
    avatar: wholeAddress(call, avatar),
    required_custom_coupon: coupons.length ? '1' : '0',
    free_sample: products.length ? String(products.length) : '',
    tasks: { total: tasks.length, ...Object.fromEntries(counts) },
    fulfillment_status: delivery,
    fulfillment_exception: delivery?.label === 'Exception' ? 1 : 0,
    report_status: report && { status: report.status },
    task_content_list: tasks.map((task) => contentOf(call, task)),
  }
}

/** `sort` is a key of `fields`, "_" and the direction. */
function sorted<Row extends object>(rows: Row[], input: Input, fields: Record<string, keyof Row>) {
  // "influencer_asc" splits into "influencer" and "asc". A key with "_" in it would be cut short,
  // so the keys of `fields` must have none.
  const [key = '', direction] = input.text('sort').split('_')
  // An unknown or missing key falls back to the first entry of `fields`, so the order of that
  // object sets the default. Anything but "asc" sorts descending.
  return orderBy(rows, [fields[key] ?? Object.values(fields)[0]!], [direction === 'asc' ? 'asc' : 'desc'])
}

export default actions({
  'campaign/proposals_overview': campaigner<typeof getProposalsOverview>((call) => {
    const campaign = named(call)
    const all = proposalsOf(call.world, campaign)
    // Counts proposals by the status they have at present.
    const now = (status: string) => all.filter((one) => one.status === status).length
    // Counts by the log instead, so a proposal that was approved still counts after its status has
    // moved on.
    const ever = (event: string, rows = all) =>
      rows.filter(({ log }) => log.some((entry) => entry.event === event)).length
    // Accepted invitations are those among these with "Applied" in their log, which keeps partners
    // who applied unasked out of that count.
    const invited = all.filter(({ wasInvited }) => wasInvited)
    const spent = spentOn(call.world, campaign)
    // The used share is spent over total: 50 of 200 gives 25 percent. When both are zero the
    // division yields NaN, which "|| 0" turns into 0.
    return {
      proposal_count: all.length,
      applied_count: now('Applied'),
      approved_count: ever('Approved'),
      declined_count: now('Declined'),
      invited_count: invited.length,
      invitation_accepted_count: ever('Applied', invited),
      invitation_declined_count: now('InvitationDeclined'),
      budget_used_percent: toCents((spent / Number(campaign.fields.amount_total)) * 100 || 0),
      budget_almost_used: spent,
      currency_id: campaign.fields.currency_id,
    }
  }),

  'campaign/proposals': campaigner<typeof listProposals>((call) => {
    const { world, input } = call
    const campaign = named(call)
    // Made into rows before filtering, because the delivery label and report status are looked up
    // by rowOf. A proposal without them is matched as an empty text.
    const rows = proposalsOf(world, campaign)
      .map((proposal) => rowOf(call, campaign, proposal))
      .filter((row) => input.allows('status', row.status) && input.finds('keywords', row.uname, row.id))
      .filter((row) => input.allows('fulfillment_status', row.fulfillment_status?.label ?? ''))
      .filter((row) => input.allows('report_status', row.report_status?.status ?? ''))
    // With no sort given, the newest proposals come first. The report count covers the whole
    // campaign, whatever the filters let through.
    return {
      ...page(sorted(rows, input, { time: 'created_time', influencer: 'uname', status: 'status' }), input),
      campaign_report_count: reportsOn(world, proposalsOf(world, campaign)).length,
    }
  }),

  'campaign/proposal_detail': campaigner<typeof getProposal>((call) => {
    // This call sends the proposal's id as "id", so the field is named here, unlike in the approve
    // and decline calls.
    const proposal = brandsProposal(call, 'id')
    const campaign = campaignOf(call.world, proposal)
    return {
      ...payFields(proposal, campaign),
      tasks: proposal.tasks.flatMap(({ id, task, platform, review, post }) => {
        // The campaign's task supplies the terms, then the proposal's own id, platform and
        // deadlines are laid over them. A task no longer in the campaign is left out.
        const asked = campaign.tasks.find((one) => one.id === task)
        return asked ? { ...asked, id, platform, deadline_review_time: review, deadline_post_time: post } : []
      }),
      free_samples: ownProducts(call, proposal.products).map((product) => feedRow(call, product)),
      shipping_address: proposal.address ?? {},
      coupons: proposal.coupons,
      apply_content: proposal.message,
      media_kit: proposal.mediaKit,
      proposal_history: historyOf(call.world, proposal),
    }
  }),

  'campaign/approve_proposal': campaigner((call) => {
    const proposal = brandsProposal(call)
    const { id, products, address } = proposal
    // Asked first: the sample shipments are made from the proposals that are approved by then.
    const isShipped = shipmentsOf(call.world, proposal).length > 0
    move(proposal, 'Approved')
    // A shipment is added only if there are products and an address to send them to, and none
    // existed before the approval.
    if (address && products.length && !isShipped) addShipment(call.world, id, products, address)
  }),
  'campaign/decline_proposal': campaigner((call) => move(brandsProposal(call), 'Declined')),
  'campaign/cancel_invite': campaigner((call) => {
    const invitation = invitationOf(call.world, named(call, 'campaign_id'), call.input.number('uid'))
    // A missing invitation is refused before move is reached, so nothing changes.
    move(invitation ?? refuse(1, 'This invitation is no longer open'), 'BrandCanceled')
  }),

  'campaign/influencers': campaigner<typeof listInfluencers>((call) => {
    const { input } = call
    const rows = influencersOf(call, named(call)).filter(
      (row) => input.allows('status', row.status) && input.finds('keywords', row.uname),
    )
    // Maps the sort keys of the page to row fields. "status" comes first and so is the default
    // sort, descending.
    const fields: Record<string, keyof CampaignInfluencer> = {
      ...{ status: 'status', influencer: 'uname', location: 'country' },
      ...{ contents: 'contents_total', followers: 'followers', engagement: 'engagement', spend: 'spend' },
    }
    return page(sorted(rows, input, fields), input)
  }),
})

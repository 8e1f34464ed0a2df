/*
 * Answers a partner's requests about one collaboration proposal: its detail with tasks, shipments
 * and coupons, and the changes the partner makes to them. Each handler first finds the record it
 * was asked about and ends in a refusal when there is none, so nothing is written for an unknown
 * id. Coupon and address changes are then written straight to the found object. The proposal's
 * task list and the single task are built by the same function, so both answers have the same
 * shape.
 */
import { omit } from 'es-toolkit'
import type { getProposal, getTask } from '@/partner/collaboration/campaigns/proposalDetail/proposal.api'
import { actions, partner, refuse, type PartnerCall } from '~sandbox/core'
import { namesOf } from '~sandbox/world/campaigns/moves'
import { approvalOf, brandOf, campaignOf, payFields } from '~sandbox/world/campaigns/proposals'
import type { Proposal, ProposalTask } from '~sandbox/world/campaigns/proposals.records'
import { shipmentFields, shipmentsOf } from '~sandbox/world/campaigns/shipments'
import { handedIn, postsOf, tasksAmong, work, workFields } from '~sandbox/world/campaigns/tasks'
import { settingsOf } from '~sandbox/world/catalogue/account.records'
import { catalogue, listRow } from '~sandbox/world/catalogue/catalogue'
import { campaignDetail, ownProposals, partnersProposal } from '~sandbox/world/collaboration/campaigns'
import { receivedBy } from '~sandbox/world/collaboration/received'
import { couponsOf } from './terms'

/**
 * Searches only the tasks of ownProposals(call), so an id outside that set gets the same refusal
 * as one that exists nowhere. The proposal comes back with the task because both callers need the
 * pair.
 */
const askedTask = (call: PartnerCall) =>
  tasksAmong(ownProposals(call)).find(({ task }) => task.id === call.input.number('id')) ??
  refuse(1, 'This task does not exist')

function taskRow(call: PartnerCall, proposal: Proposal, task: ProposalTask) {
  // The proposal's task holds state and deadlines, while the wording stands in the campaign's
  // task, joined here by task.task.
  const asked = campaignOf(call.world, proposal).tasks.find(({ id }) => id === task.task)
  // Without a matching campaign task the row is still built: format becomes an empty text and the
  // other four fields are undefined.
  const { format = '', quantity, hashtags, at, postcaption } = asked ?? {}
  // Later spreads win, so a field named here replaces one of the same name from workFields.
  return {
    ...workFields(call, task),
    ...{ format: String(format), quantity, hashtags, at, postcaption, platform: task.platform },
    ...{ deadline_review_time: task.review, deadline_post_time: task.post },
    m_id: brandOf(call.world, proposal).m_id,
  }
}

/** The next deadline, or when the last task was done. */
function dueOf({ tasks }: Proposal) {
  const open = tasks.filter(({ status }) => status !== 'completed')
  // An open task counts by its post deadline when it is to be posted, otherwise by its review
  // deadline, and the earliest wins. One to be posted (review 100, post 300) beside one in another
  // state (review 200, post 400) gives 200. With nothing open the latest change counts, and the
  // leading 0 keeps an empty task list from giving -Infinity.
  return open.length
    ? Math.min(...open.map(({ status, review, post }) => (status === 'to_be_posted' ? post : review)))
    : Math.max(0, ...tasks.map(({ changed = 0 }) => changed))
}

/**
 * Takes undefined as well, so that a failed find can be passed in directly and ends in a refusal.
 */
function withCoupons(proposal?: Proposal) {
  if (!proposal) return refuse(1, 'This coupon does not exist')
  // The group from namesOf decides here, not the raw status, so several statuses may share one
  // answer.
  const isOpen = ['Participating', 'Completed'].includes(namesOf(proposal).group!)
  return isOpen ? proposal : refuse(1, 'The coupons of this proposal can no longer be changed')
}

export default actions({
  'campaign/proposal_detail': partner<typeof getProposal>((call) => {
    const { world, partner } = call
    const proposal = partnersProposal(call, 'id')
    const campaign = campaignOf(world, proposal)
    // product_list is taken out of the spread because the answer splits it into free and other
    // products below.
    const { product_list = [], ...told } = omit(campaignDetail(call, campaign, partner.uid), [
      'proposal_list',
      'creative_list',
    ])
    // The catalogue may not list the brand. Then programme stays undefined and the last two fields
    // of the answer fall back to false and an empty list.
    const entry = catalogue(call).find(({ brand }) => brand.id === proposal.brand)
    const programme = entry && listRow(call, entry)
    // Product ids may come as text, so they are made numbers before the comparison. The same test,
    // once plain and once negated, puts each product in exactly one of the two lists.
    const isSample = ({ id }: { id: string | number }) => proposal.products.includes(Number(id))
    return {
      ...{
        ...told,
        ...payFields(proposal, campaign),
        campaign_id: proposal.campaign,
        brand_name: told.sitename,
      },
      ...{ id: proposal.id, status: proposal.status, status_txt: namesOf(proposal).group ?? '' },
      task_count: proposal.tasks.length,
      task_completed_count: proposal.tasks.filter(({ status }) => status === 'completed').length,
      next_due_date: dueOf(proposal),
      task_list: approvalOf(proposal) ? proposal.tasks.map((task) => taskRow(call, proposal, task)) : [],
      my_free_product: product_list.filter(isSample),
      other_product: product_list.filter((one) => !isSample(one)),
      fulfillment: shipmentsOf(world, proposal).map((one) => shipmentFields(world, one)),
      coupon_list: proposal.coupons,
      featured_posts: postsOf(call, [proposal]).map(({ post }) => ({
        ...post,
        logo: post.cover_img,
        nickname: partner.name,
      })),
      proposal_log: proposal.log,
      special_type: brandOf(world, proposal).special_type.toLowerCase(),
      can_build_track_url: programme?.can_build_track_url ?? false,
      site_approved_list: programme?.site_approved_list ?? [],
    }
  }),

  'campaign/task_detail': partner<typeof getTask>((call) => {
    const { proposal, task } = askedTask(call)
    return taskRow(call, proposal, task)
  }),

  'campaign/upload_task': partner((call) => {
    const { proposal, task } = askedTask(call)
    work(proposal, task, ...handedIn(task, call.input))
  }),

  'campaign/update_fulfillment': partner((call) => {
    const { world, input } = call
    // partnersProposal is asked only when no received proposal has the given proposal_id.
    const proposal =
      receivedBy(call).find(({ id }) => id === input.number('proposal_id')) ?? partnersProposal(call)
    // The search stays within this proposal, so a shipment id of another proposal is refused.
    const shipment =
      shipmentsOf(world, proposal).find(({ id }) => id === input.number('fulfillment_id')) ??
      refuse(1, 'This shipment does not exist')
    if (shipment.code) refuse(1, 'This shipment is on its way already')
    // The address is stored as a copy, so later edits to the saved one in the settings leave the
    // shipment as it was. An unknown id refuses before the assignment, and the old address stays.
    const address = settingsOf(call).addresses.find(({ id }) => id === input.number('shipping_address_id'))
    shipment.address = { ...(address ?? refuse(1, 'This address does not exist')) }
  }),

  'campaign/save_coupon': partner((call) => {
    const { world, input } = call
    const proposal = withCoupons(partnersProposal(call))
    // Only the first coupon read from the input counts; an empty result is refused before the list
    // is touched.
    const sent =
      couponsOf(call, campaignOf(world, proposal), 'custom_coupon_discount')[0] ??
      refuse(1, 'The code is missing')
    // Without an id this is a new coupon and the handler ends here; void drops the new length that
    // push returns.
    if (!input.has('id')) return void proposal.coupons.push(sent)
    // Only a pending coupon can be rewritten. An unknown id and a coupon in another status get the
    // same refusal.
    const former =
      proposal.coupons.find(({ id, status }) => id === input.number('id') && status === 'pending') ??
      refuse(1, 'This coupon can no longer be changed')
    // Overwrites the coupon in place, then puts its own id back last, so an id in sent cannot
    // replace it.
    Object.assign(former, sent, { id: former.id })
  }),

  'campaign/del_coupon': partner((call) => {
    const isAsked = ({ id }: { id: number }) => id === call.input.number('id')
    // The request names only the coupon, so the proposal is found through it. No match passes
    // undefined on, which withCoupons refuses.
    const proposal = withCoupons(ownProposals(call).find(({ coupons }) => coupons.some(isAsked)))
    proposal.coupons = proposal.coupons.filter((one) => !isAsked(one))
  }),
})

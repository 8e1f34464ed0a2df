/*
 * Lets a brand report a partner whose shipment is in exception, and then act on that report.
 * Submitting checks the proposal and the input, stores the report and returns the same follow-up
 * data that report_action_info gives later. The calls that name a report go through asked, which
 * searches only the brand's own proposals. Confirming an action changes the brand's relations or
 * its proposals and leaves the report's status alone, which only withdrawing changes.
 */
import dayjs from 'dayjs'
import { uniq, uniqBy } from 'es-toolkit'
import type {
  FollowUp,
  getReport,
  ReportFacts,
  ReportHistory,
} from '@/brand/campaigns/misconduct/misconduct.api'
import { actions, now, page, pricesOf, refuse, relations, wholeAddress, type BrandCall } from '~sandbox/core'
import { campaigner, named, ownProducts } from '~sandbox/world/campaigns/campaigns'
import { move, PARTICIPATING, proposalsIn, proposalsOf } from '~sandbox/world/campaigns/moves'
import { brandsProposal, campaignOf, partnerOf } from '~sandbox/world/campaigns/proposals'
import type { Proposal } from '~sandbox/world/campaigns/proposals.records'
import { deliveryOf, reportsOn, shipmentsOf } from '~sandbox/world/campaigns/shipments'
import { reports } from '~sandbox/world/campaigns/shipments.records'

/**
 * Takes Unix seconds as a number or as text, since campaign times and report times both pass
 * through here.
 */
const dayText = (time: string | number) => dayjs.unix(Number(time)).format('MM/DD/YYYY')
const brandsOwn = ({ world, brand }: BrandCall) => proposalsIn(world).filter((one) => one.brand === brand.id)

/**
 * Finds the report named in the input together with its proposal, and refuses one that is not on a
 * proposal of this brand.
 */
function asked(call: BrandCall) {
  const own = brandsOwn(call)
  const report =
    reportsOn(call.world, own).find(({ id }) => id === call.input.number('report_id')) ??
    refuse(1, 'This report does not exist')
  // The "!" holds because the report was looked up among reports on these same proposals.
  return { report, proposal: own.find(({ id }) => id === report.proposal)! }
}

/**
 * Looks across all campaigns of the brand, not just the one the report came from. Both the list of
 * campaigns to end and the ending itself rest on it.
 */
const atWork = (call: BrandCall, { uid }: Proposal) =>
  brandsOwn(call).filter((one) => one.uid === uid && PARTICIPATING.includes(one.status))
const tiesOf = ({ world }: BrandCall, { uid, brand }: Proposal) =>
  world.get(relations).filter((one) => one.brand === brand && one.uid === uid)

/**
 * Gathers what the report form and the report's detail page both show. The ship date is the last
 * event of the first shipment with a code, the delivery date the first event of the first
 * delivered one, so events have to run from newest to oldest. Either date is undefined when no
 * shipment fits. A task that is no longer in the campaign gives no deliverable, and a product sent
 * twice is listed once.
 */
function factsOf(call: BrandCall, proposal: Proposal): ReportFacts {
  const { world, brand } = call
  const { fields, tasks } = campaignOf(world, proposal)
  const sent = shipmentsOf(world, proposal)
  return {
    proposal_info: {
      ...{
        influencer_name: partnerOf(world, proposal).name,
        influencer_id: proposal.uid,
        campaign_name: fields.name,
      },
      ship_date: sent.find(({ code }) => code)?.events.at(-1)?.ftime,
      deliver_date: sent.find(({ status }) => status === 'Delivered')?.events[0]?.ftime,
      fulfillment_status: `Fulfillment ${deliveryOf(world, proposal)?.label ?? 'Pending'}`,
    },
    agreed_deliverables: proposal.tasks.flatMap(({ task, platform }) =>
      tasks
        .filter(({ id }) => id === task)
        .map(({ format, quantity }) => ({ format: String(format), platform, quantity })),
    ),
    samples: ownProducts(call, uniq(sent.flatMap(({ products }) => products))).map((product) => ({
      ...{ name: product.name, sku: product.sku, sitename: brand.sitename },
      ...{ image: wholeAddress(call, product.image), price: pricesOf(product).price.toFixed(2) },
    })),
  }
}

/**
 * Lists the partner's running work with the brand, one entry per campaign even if it has several
 * proposals there. The partner counts as blocked only if there is at least one relation and all
 * are terminated: "every" alone would be true for an empty list.
 */
function followUpOf(call: BrandCall, report_id: number, proposal: Proposal): FollowUp {
  const ties = tiesOf(call, proposal)
  return {
    report_id,
    is_blocked: Number(ties.length > 0 && ties.every(({ status }) => status === 'terminated')),
    campaign_list: uniqBy(atWork(call, proposal), ({ campaign }) => campaign).map((one) => {
      const { name, start_time, end_time } = campaignOf(call.world, one).fields
      return {
        ...{ campaign_id: one.campaign, campaign_name: name, proposal_status: one.status },
        date_range: `${dayText(start_time)} - ${dayText(end_time)}`,
        free_sample: String(one.products.length),
        fulfillment_status: deliveryOf(call.world, one)?.label ?? '',
      }
    }),
  }
}

export default actions({
  'campaign_report/submit_report_info': campaigner<ReportFacts>((call) =>
    factsOf(call, brandsProposal(call)),
  ),

  'campaign_report/submit_report': campaigner<FollowUp>((call) => {
    const { world, input } = call
    const proposal = brandsProposal(call)
    const [issue_type, supplementary_details, screenshots] = [
      input.number('issue_type'),
      input.text('supplementary_details'),
      input.list('screenshots'),
    ]
    // The checks run before anything is stored, so a refused report leaves no trace.
    if (deliveryOf(world, proposal)?.label !== 'Exception')
      refuse(1, 'No shipment of this proposal is in exception')
    // Status 2 is missing from this list because withdraw_report sets it: after withdrawing, the
    // proposal can be reported again.
    if (reportsOn(world, [proposal]).some(({ status }) => [0, 1, 3].includes(status)))
      refuse(1, 'This proposal has been reported already')
    // Issue types run from 1 to 4, and type 4 is accepted only with details in words.
    if (![1, 2, 3, 4].includes(issue_type) || (issue_type === 4 && !supplementary_details))
      refuse(1, 'Say what the issue is')
    // Five screenshots pass, none or six are refused.
    if (!screenshots.length || screenshots.length > 5) refuse(1, 'A report has one to five screenshots')
    const id = world.newId()
    // Starts at status 1, which blocks a second report and can still be withdrawn.
    world.get(reports).push({
      id,
      proposal: proposal.id,
      status: 1,
      created: now(),
      issue_type,
      supplementary_details,
      screenshots,
    })
    return followUpOf(call, id, proposal)
  }),

  'campaign_report/report_detail': campaigner<typeof getReport>((call) => {
    const { report, proposal } = asked(call)
    // The order of the spreads matters: screenshots comes last so that whole addresses replace the
    // stored paths.
    return {
      ...report,
      ...factsOf(call, proposal),
      screenshots: report.screenshots.map((path) => wholeAddress(call, path)),
    }
  }),

  'campaign_report/report_action_info': campaigner<FollowUp>((call) => {
    const { report, proposal } = asked(call)
    return followUpOf(call, report.id, proposal)
  }),

  'campaign_report/report_confirm_action': campaigner((call) => {
    const { input } = call
    const { proposal } = asked(call)
    // Relations already terminated are skipped. Otherwise their "before" would be overwritten with
    // "terminated" and the earlier status lost.
    if (input.text('action_type') === 'block')
      for (const tie of tiesOf(call, proposal).filter(({ status }) => status !== 'terminated'))
        Object.assign(tie, { before: tie.status, status: 'terminated', updated: now() })
    // Blocking ends here, and so does an action of any other name, without an error.
    if (input.text('action_type') !== 'terminate') return
    if (!input.list('campaign_ids').length) refuse(1, 'Choose a campaign')
    // atWork has built its list before the first move, so changing a status does not disturb the
    // loop. Chosen campaigns without running work are passed over.
    for (const one of atWork(call, proposal))
      if (input.allows('campaign_ids', one.campaign)) move(one, 'Terminated')
  }),

  'campaign_report/report_history': campaigner<ReportHistory>((call) => {
    const campaign = named(call, 'campaign_id')
    const own = proposalsOf(call.world, campaign)
    // Reversed before paging, so that the reports added last come on the first page.
    const { data, total_size } = page(reportsOn(call.world, own).reverse(), call.input)
    return {
      ...{ total: total_size, campaign_name: campaign.fields.name },
      list: data.map((report) => {
        const { uid, name, avatar } = partnerOf(
          call.world,
          own.find(({ id }) => id === report.proposal)!,
        )
        // The report keeps its id and gains a readable number made from it: id 42 becomes R42.
        return {
          ...{
            ...report,
            report_id: report.id,
            report_no: `R${report.id}`,
            report_date: dayText(report.created),
          },
          ...{ influencer_id: uid, influencer_name: name, influencer_avatar: wholeAddress(call, avatar) },
        }
      }),
    }
  }),

  'campaign_report/withdraw_report': campaigner((call) => {
    const { report } = asked(call)
    // Statuses 0 and 1 can be withdrawn, anything higher is refused, including a report withdrawn
    // before.
    if (report.status > 1) refuse(1, 'This report no longer waits')
    report.status = 2
  }),
})

/*
 * Lets a partner work on the proposals that brands sent them: list them, accept or decline, hand
 * in tasks and see earnings. Both lists start from matchingRows and then filter by status, one by
 * the proposal's and the other by the task's. Changes find their record among the proposals the
 * partner received and leave the status steps to shared helpers.
 */
import { orderBy } from 'es-toolkit'
import type { EarningsOverview, EarningsPage } from '@/partner/collaboration/earnings/earnings'
import type { getCounterTarget } from '@/partner/collaboration/proposals/proposals.api'
import type { ReceivedDetail, ReceivedProposal, TaskRow } from '@/partner/collaboration/proposals/records'
import type { RowsPage } from '@/shared/collab/requests'
import { actions, page, partner, refuse, type PartnerCall } from '~sandbox/core'
import { handedIn } from '~sandbox/world/campaigns/tasks'
import { earningsPage, totalsOf } from '~sandbox/world/collaboration/earnings'
import {
  cardEarnings,
  fromBrand,
  receivedBy,
  receivedDetail,
  receivedProposal,
  receivedRow,
} from '~sandbox/world/collaboration/received'
import { checkMove } from '~sandbox/world/proposals/moves'
import { advance, sentFiles, tasksAmong, work, writeLog } from '~sandbox/world/proposals/progress'

/** Those that the filters of both lists let through, the newest first. */
function matchingRows(call: PartnerCall) {
  const { input } = call
  return orderBy(receivedBy(call), ['created_time'], ['desc'])
    .map((proposal) => receivedRow(call, proposal))
    .filter(
      (row) =>
        input.finds('search_word', row.proposal_no, row.brand_name) &&
        input.allows('collaboration_type', row.collaboration_type) &&
        row.collaboration_models.some((model) => input.allows('collaboration_models', model)),
    )
}

/**
 * Any type but estimated gives the real earnings, including when no type is sent.
 */
const askedEarnings = (call: PartnerCall) => cardEarnings(call, call.input.text('type') !== 'estimated')

export default actions({
  'rate_card/proposal_list': partner<RowsPage<ReceivedProposal>>((call) =>
    page(
      matchingRows(call).filter((row) => call.input.allows('status', row.display_status)),
      call.input,
    ),
  ),

  'rate_card/task_list': partner<RowsPage<TaskRow>>((call) => {
    // Tasks of canceled and declined proposals are left out. The rest carry their proposal's
    // number and brand, since a row stands alone in this list.
    const rows = matchingRows(call)
      .filter(({ display_status }) => !['Canceled', 'Declined'].includes(display_status))
      .flatMap(({ tasks, proposal_id, proposal_no, collaboration_type, brand, m_id }) =>
        tasks.map((task) => ({ ...task, proposal_id, proposal_no, collaboration_type, brand, m_id })),
      )
    return page(
      rows.filter(({ status }) => call.input.allows('status', status)),
      call.input,
    )
  }),

  'rate_card/proposal_detail': partner<ReceivedDetail>((call) =>
    receivedDetail(call, receivedProposal(call)),
  ),

  'rate_card/accept_proposal': partner((call) => {
    const proposal = receivedProposal(call)
    // Checked before the files are stored, so a proposal that can no longer be accepted does not
    // take them on.
    checkMove(proposal, 'accept')
    proposal.files = sentFiles(call, proposal)
    advance(call.world, proposal, 'accept')
    // Has to follow advance, as the log records the status the proposal has after the move.
    writeLog(proposal, proposal.status)
  }),

  'rate_card/decline_proposal': partner((call) =>
    advance(call.world, receivedProposal(call), 'decline', 'Partner Declined'),
  ),

  'rate_card/cancel_proposal': partner(() => refuse(1, 'Only the brand that sent a proposal can cancel it')),

  'rate_card/counter_target': partner<typeof getCounterTarget>((call) => ({
    message_to: fromBrand(call, receivedProposal(call)).message_to,
  })),

  'rate_card/upload_task': partner((call) => {
    // Searching the tasks of received proposals refuses an id that belongs to someone else's.
    const { proposal, task } =
      tasksAmong(receivedBy(call)).find((one) => one.task.id === call.input.number('id')) ??
      refuse(1, 'This task does not exist')
    work(proposal, task, ...handedIn(task, call.input))
  }),

  'rate_card/earnings_overview': partner<EarningsOverview>((call) => ({
    [call.input.text('type', 'earnings')]: totalsOf(askedEarnings(call)),
  })),

  'rate_card/my_earnings': partner<EarningsPage>((call) => ({
    ...earningsPage(call, askedEarnings(call)),
    proposals: Object.fromEntries(
      [...cardEarnings(call, true), ...cardEarnings(call, false)].map((one) => [
        one.proposal_id,
        `${one.collaboration_name} (${one.proposal_no})`,
      ]),
    ),
  })),
})

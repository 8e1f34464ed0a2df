/*
 * Sends the rate-card requests for proposals, tasks and earnings. Both lists go through `getRows`
 * and then `readRows`. Requests about a single proposal or task hand the values they depend on to
 * `needing`, with the request itself as a callback, so nothing is sent merely by building it.
 */
import { ApiClient, reading } from '@/core/api'
import type { Id } from '@/core/session/records'
import { readProposal } from '@/shared/collab/records'
import { needing, rateCardAction, readRows, type RowsPage, withoutEmpty } from '@/shared/collab/requests'
import type { EarningsOverview, EarningsPage, EarningsQuery, EarningsTab } from '../earnings/earnings'
import type { HandedIn } from '../work/task'
import type { FromBrand, ReceivedDetail, ReceivedProposal, TaskRow } from './records'

export interface ListQuery {
  page_num: number
  page_size: number
  search_word: string
  collaboration_type: 'RateCard'
  collaboration_models: Id[]
  status: Id[]
}

/**
 * The query passes through `withoutEmpty` here, so callers can give a blank word or an empty list
 * as it is.
 */
const getRows = <Row>(action: string, query: ListQuery) =>
  ApiClient.get<RowsPage<Row>>(rateCardAction(action), { params: withoutEmpty(query) })

/**
 * Rows pass through `readProposal`, as the detail does, so both come out in the same form.
 */
export const getCollabProposalList = async (query: ListQuery) =>
  readRows(await getRows<ReceivedProposal>('proposal_list', query), (row): ReceivedProposal =>
    readProposal(row),
  )

export const getCollabTaskList = async (query: ListQuery) =>
  readRows(await getRows<TaskRow>('task_list', query), (row) => row)

/** An answer without `proposal_id` is about the proposal that was asked for; its `id` may be a campaign's. */
export const getCollabProposalDetail = (id: Id) =>
  needing({ id }, async () =>
    reading(
      await ApiClient.get<ReceivedDetail>(rateCardAction('proposal_detail'), { params: { id } }),
      (proposal): ReceivedDetail => readProposal({ ...proposal, proposal_id: proposal.proposal_id || id }),
    ),
  )

export const declineCollabProposal = (id: Id) =>
  needing({ id }, () => ApiClient.post(rateCardAction('decline_proposal'), { id }))

export const cancelCollabProposal = (id: Id) =>
  needing({ id }, () => ApiClient.post(rateCardAction('cancel_proposal'), { id }))

/**
 * The answer may be null; `counterParty` can then still find the brand from the proposal itself.
 */
export const getCounterTarget = (id: Id) =>
  needing({ id }, () =>
    ApiClient.get<Pick<FromBrand, 'message_to'> | null>(rateCardAction('counter_target'), { params: { id } }),
  )

export function uploadTask(work: HandedIn) {
  const { id, link, link_type, file_name } = work
  // A file name is needed only for the link type 'file'; otherwise the spread of `false` adds
  // nothing. The request posts the whole `work`, not just the fields named here.
  return needing({ id, link, link_type, ...(link_type === 'file' && { file_name }) }, () =>
    ApiClient.post(rateCardAction('upload_task'), work),
  )
}

export const getCollabEarnings = (type: EarningsTab) =>
  ApiClient.get<EarningsOverview>(rateCardAction('earnings_overview'), { params: { type } })

/**
 * The tab goes into the body beside the filter, whereas the overview above sends it as a
 * parameter.
 */
export const listCollabEarnings = (query: EarningsQuery, type: EarningsTab) =>
  ApiClient.post<EarningsPage>('/a/rate_card/my_earnings', { ...query, type })

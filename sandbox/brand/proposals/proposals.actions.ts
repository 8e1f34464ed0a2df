/*
 * Lets a brand send, edit, cancel, list and export its proposals on rate cards. Reading actions
 * start from `rowsOf`, which builds rows for all proposals of the brand; `matchingRows` filters
 * and sorts them for both the page and the export. Writing actions fetch the stored proposal with
 * `askedProposal` and leave changes of status to `advance`. A new proposal carries its own copy of
 * the card, and later edits are read against that copy.
 */
import { countBy, uniq, uniqBy } from 'es-toolkit'
import type {
  ProposalDetail,
  ProposalRow,
  getCollaborationOptions,
  getProposalOverview,
  searchProposalPartners,
} from '@/brand/proposals/proposals.api'
import type { RowsPage } from '@/shared/collab/requests'
import { actions, brand, checkScope, csvFile, now, page, refuse, type BrandCall } from '~sandbox/core'
import { visibleCard } from '~sandbox/world/proposals/cards'
import { advance } from '~sandbox/world/proposals/progress'
import { askedProposal, proposalDetail, proposalRow, proposalsOf } from '~sandbox/world/proposals/proposals'
import { cardProposals } from '~sandbox/world/proposals/proposals.records'
import { sentTerms } from './terms'

type Row = ReturnType<typeof proposalRow>

const rowsOf = (call: BrandCall) => proposalsOf(call).map((proposal) => proposalRow(call, proposal))

/**
 * Filters are joined by "and", and one that isn't sent should not narrow the result, as the empty
 * `names` shows.
 */
function matchingRows(call: BrandCall) {
  const { input } = call
  // A name may hold commas, so a single one isn't split.
  const names = [input.raw<string | string[]>('collaboration_name') ?? []].flat()
  // Rows have no plain `status` field, so sorting by "status" is pointed at `display_status`.
  const field = input.text('sort', 'created_time').replace(/^status$/, 'display_status') as keyof Row
  const direction = input.text('sort_by') === 'asc' ? 1 : -1
  // A missing value counts as 0. With the default direction of -1, no clicks against 300 gives -1
  // * (0 - 300) = 300, so the row with 300 comes first.
  const compare = (one: unknown = 0, other: unknown = 0) =>
    typeof one === 'number' ? one - Number(other) : String(one).localeCompare(String(other))
  return rowsOf(call)
    .filter(
      (row) =>
        input.finds('search_word', row.proposal_no) &&
        input.allows('collaboration_type', row.collaboration_type) &&
        input.allows('campaign_id', row.campaign_id) &&
        input.allows('partner_uid', row.partner_uid) &&
        input.allows('status', row.display_status) &&
        (!names.length || names.includes(row.collaboration_name)) &&
        (!input.flag('need_attention') || row.need_attention_chips.length),
    )
    .sort((one, other) => direction * compare(one[field], other[field]))
}

/**
 * The keys become the column headings. Rows have no results until content is posted, hence the
 * zeros. `created_time` is in seconds and `Date` takes milliseconds.
 */
const exported = (row: Row) => ({
  'Proposal ID': row.proposal_no,
  Collaboration: row.collaboration_name,
  Status: row.display_status,
  Partner: row.partner_name,
  Location: row.location,
  Models: row.collaboration_models.join(', '),
  Tasks: row.tasks.map(({ deliverable }) => deliverable).join(', '),
  'Price ($)': row.price,
  Created: new Date(row.created_time * 1000).toISOString(),
  Clicks: row.clicks ?? 0,
  Orders: row.orders ?? 0,
  'Sales ($)': row.sales_amount ?? 0,
  'Commission ($)': row.commission ?? 0,
})

export default actions({
  'rate_card/send_proposal': brand((call) => {
    checkScope(call, 'view_influencer_campaign')
    // Partners' updates write into the stored card itself, so without a copy they would alter
    // proposals already sent.
    const card = structuredClone(visibleCard(call, 'rate_card_id'))
    const terms = sentTerms(call, card)
    const parties = { brand: call.brand.id, uid: card.uid }
    const times = { created_time: now(), approved_time: 0 }
    const past = { files: [], coupons: [], log: [{ event: 'Applied', created_time: now() }] }
    // The terms are spread first, so nothing in them can replace the parties, the times, the id,
    // the card or the status.
    call.world
      .get(cardProposals)
      .unshift({ ...terms, ...parties, ...times, ...past, id: call.world.newId(), card, status: 'Applied' })
  }),

  'rate_card/edit_proposal': brand((call) => {
    const proposal = askedProposal(call)
    // The terms are read before `advance` and written after it, so input that is refused leaves no
    // trace, and an edit that may no longer happen leaves the terms alone.
    const terms = sentTerms(call, proposal.card)
    advance(call.world, proposal, 'edit', 'Edited')
    Object.assign(proposal, terms)
  }),

  'rate_card/cancel_proposal': brand((call) =>
    advance(call.world, askedProposal(call), 'cancel', 'BrandCanceled'),
  ),

  'rate_card/counter_target': brand((call) => {
    // Nothing is changed here; the call only confirms that the partner has declined.
    if (askedProposal(call).status !== 'Partner Declined') refuse(1, 'There is nothing to negotiate')
  }),

  'rate_card/proposal_detail': brand<ProposalDetail>((call) => proposalDetail(call, askedProposal(call))),

  'rate_card/proposal_list': brand<RowsPage<ProposalRow>>((call) =>
    call.input.flag('export')
      ? csvFile('proposals.csv', matchingRows(call).map(exported))
      : page(matchingRows(call), call.input),
  ),

  'rate_card/proposal_overview': brand<typeof getProposalOverview>((call) => {
    // The figures cover all proposals of the brand, whatever filters the list has. Each row is of
    // the rate card type, so the campaign part stays empty.
    const all = rowsOf(call)
    return {
      total: all.length,
      need_attention: all.filter(({ need_attention_chips }) => need_attention_chips.length).length,
      rate_card: { by_status: countBy(all, ({ display_status }) => display_status) },
      campaign: { by_status: {} },
    }
  }),

  'rate_card/collaboration_options': brand<typeof getCollaborationOptions>((call) => ({
    list: uniq(rowsOf(call).map(({ collaboration_name }) => collaboration_name))
      .sort()
      .map((name) => ({ name })),
  })),

  'rate_card/partner_search': brand<typeof searchProposalPartners>((call) => ({
    list: uniqBy(rowsOf(call), ({ partner_uid }) => partner_uid)
      .map(({ partner_uid: uid, partner_name: name }) => ({ uid, name }))
      .filter(({ uid, name }) => call.input.finds('keyword', name, uid)),
  })),
})

/*
 * Answers the requests of the ads budget page by reading and changing the brand's stored plan in
 * place. Saving a total starts an analysis, asking for the result finishes it, and applying it
 * writes the proposed amounts into the channels. The brand's own channels can be added, renamed
 * and deleted, and daily figures can be imported from a sheet. The dashboard and the export share
 * one selection of channels and days.
 */
import dayjs from 'dayjs'
import type * as api from '@/brand/amazon/ads/budget/budget.api'
import { type BrandCall, actions, brand, csvFile, keepFile, refuse, wholeAddress } from '~sandbox/core'
import { type Row, problemIn, rowsIn } from '../sheets'
import { type Channel, channelsAsked, planOf, propose, resultsOf } from './budget'

/**
 * Built-in channels have type 0 and are refused, as is an unknown key.
 */
function ownChannel(call: BrandCall) {
  const channel = planOf(call).channels.find(
    ({ channel_key }) => channel_key === call.input.text('channel_key'),
  )
  return channel?.type === 1 ? channel : refuse(1, 'Only your own channels can be changed')
}

/**
 * When a channel is edited it is passed as self, so it may keep its own name. Names must stay
 * unique because the import finds channels by name.
 */
function described(call: BrandCall, self?: Channel) {
  const [channel_name, description] = [call.input.text('channel_name'), call.input.text('description')]
  if (!channel_name || !description) refuse(1, 'A channel needs a name and a description')
  if (planOf(call).channels.some((one) => one !== self && one.channel_name === channel_name))
    refuse(1, 'A channel has this name already')
  return { channel_name, description }
}

/**
 * A fresh id each time is what lets ai_apply tell the latest proposal from an older one.
 */
const analysisOf = (call: BrandCall, status: string) => ({
  status,
  analysis_id: call.world.newId(),
  is_applied: 0,
  created_at: dayjs().format('YYYY-MM-DD HH:mm'),
})

export default actions({
  'ads_budget/dashboard': brand<typeof api.fetchBudget>((call) => {
    // Must come before planOf(), which refuses other sellers with an error where the page expects
    // a plain "not enabled".
    if (call.brand.special_type !== 'AMAZON') return { enabled: 0 }
    const plan = planOf(call)
    const channels = channelsAsked(call)
    return {
      enabled: 1,
      total_budget: plan.total,
      summary: resultsOf(channels.map(({ summary }) => summary)),
      channels,
      channel_options: plan.channels.map(({ channel_key, channel_name }) => ({ channel_key, channel_name })),
    }
  }),

  'ads_budget/save_budget': brand((call) => {
    const plan = planOf(call)
    if (call.input.number('total_budget') <= 0) refuse(1, 'The budget must be above 0')
    plan.total = call.input.number('total_budget')
    // Replacing the analysis also retires the previous proposal, whose id no longer matches.
    plan.analysis = analysisOf(call, 'processing')
  }),

  'ads_budget/ai_result': brand<typeof api.fetchAnalysis>((call) => {
    const plan = planOf(call)
    if (!plan.total) return null
    // Without an analysis, one is made and finished at once. After save_budget the first call
    // still answers 'processing' while it stores the finished proposal under the same id, and the
    // second call returns that as 'done'.
    const told = (plan.analysis ??= { ...analysisOf(call, 'done'), ...propose(call) })
    if (told.status === 'processing') plan.analysis = { ...told, status: 'done', ...propose(call) }
    return told
  }),

  'ads_budget/ai_apply': brand((call) => {
    const { analysis, channels } = planOf(call)
    if (analysis?.status !== 'done' || analysis.analysis_id !== call.input.number('analysis_id'))
      refuse(1, 'This proposal is no longer the latest')
    // A channel without a suggestion, for example one with no spend in the days asked for, drops
    // to 0 instead of keeping its old target.
    for (const channel of channels) {
      const suggestion = analysis.suggestions?.find(({ channel_key }) => channel_key === channel.channel_key)
      channel.target_budget = suggestion?.target_allocation ?? 0
      channel.is_ai_suggested = Boolean(suggestion)
    }
    analysis.is_applied = 1
  }),

  'ads_budget/add_channel': brand((call) => {
    // The empty list of days matters: it marks the channel as one that takes imported figures.
    planOf(call).channels.push({
      ...described(call),
      channel_key: `custom_${call.world.newId()}`,
      type: 1,
      target_budget: 0,
      days: [],
    })
  }),
  'ads_budget/update_channel': brand(
    (call) => void Object.assign(ownChannel(call), described(call, ownChannel(call))),
  ),
  'ads_budget/delete_channel': brand((call) => {
    const { channels } = planOf(call)
    // ownChannel() returns the stored object itself, so indexOf() finds it, and a refusal comes
    // before anything is removed.
    channels.splice(channels.indexOf(ownChannel(call)), 1)
  }),

  'ads_budget/import_channel': brand(async (call) => {
    const { channels } = planOf(call)
    const figures = ['Spend', 'Revenue', 'Clicks']
    const rows =
      (await rowsIn(call.input.file('file'), ['Channel Name', 'Date', ...figures])) ??
      refuse(1, 'This is not the filled-in template')
    // Channels without a list of days draw their figures from orders and clicks, so they take no
    // import.
    const channelOf = (row: Row) =>
      channels.find(({ channel_name, days }) => days && channel_name === row['Channel Name'])
    const problems = rows.flatMap((row, nth) => {
      const problem = channelOf(row)
        ? problemIn(row, figures)
        : `no channel "${row['Channel Name']}" takes imported figures`
      return problem ? `Row ${nth + 2}: ${problem}` : []
    })
    // All rows are checked before the first is written, so a refused sheet changes nothing and its
    // problems are told together.
    if (problems.length) refuse(1, problems.join('\n'))
    for (const row of rows) {
      const channel = channelOf(row)!
      const told = {
        day: row.Date!,
        spent: Number(row.Spend),
        revenue: Number(row.Revenue),
        clicks: Number(row.Clicks),
      }
      // Figures for a day replace those already there, so importing a sheet twice doesn't double
      // them. If a sheet has the same day twice for a channel, the later row wins.
      channel.days = [...channel.days!.filter(({ day }) => day !== told.day), told]
    }
  }),

  'ads_budget/export_channel': brand<typeof api.exportChannels>((call) => {
    const rows = channelsAsked(call).map(
      ({ channel_name, target_budget, summary: { spent, revenue, clicks, roas, acos } }) => ({
        Channel: channel_name,
        Spend: spent,
        Target: target_budget,
        Clicks: clicks,
        ROAS: roas,
        ACoS: acos,
        Revenue: revenue,
      }),
    )
    return { url: wholeAddress(call, keepFile(csvFile('channels.csv', rows))) }
  }),
})

/*
 * Lists, creates, shows and edits a brand's campaigns. Plain values sit in a campaign's fields,
 * while links, coupons, products and tasks are kept beside them. The readers in groups turn input
 * into fields for both create and modify, so a field is read the same way in each. Most handlers
 * find their campaign through named, and the overview joins its parts with the totals.
 */
import type { getCampaign, getOverview, listCampaigns } from '@/brand/campaigns/campaigns.api'
import type { NewCampaign } from '@/brand/campaigns/records'
import { actions, brand, Input, now, page, refuse, wholeAddress } from '~sandbox/core'
import {
  campaigner,
  couponOf,
  groups,
  linksOf,
  named,
  ownCampaigns,
  ownProducts,
  productRows,
  taskOf,
} from '~sandbox/world/campaigns/campaigns'
import { campaigns, coverOf, isOngoing } from '~sandbox/world/campaigns/campaigns.records'
import { proposalsOf } from '~sandbox/world/campaigns/moves'
import { totalsOf } from './totals'

export default actions({
  // Needs no right to the campaigns: whoever invites partners chooses from this list too.
  'campaign/list': brand<typeof listCampaigns>((call) =>
    page(
      ownCampaigns(call)
        .filter((one) => !call.input.flag('is_valid') || isOngoing(one))
        .map((one) => ({
          ...one.fields,
          image: wholeAddress(call, coverOf(call.world, one)),
          applied_count: proposalsOf(call.world, one).filter(({ status }) => status === 'Applied').length,
        })),
      call.input,
    ),
  ),

  'campaign/create': campaigner((call) => {
    const { world, brand, input } = call
    // Wraps each raw row in an Input, so that couponOf and taskOf can read it like a request of
    // its own. A field that wasn't sent counts as no rows.
    const rows = (field: string) =>
      (input.raw<Record<string, unknown>[]>(field) ?? []).map((row) => new Input(row))
    if (!rows('tasks').length) refuse(1, 'A campaign needs a task')
    // The whole record is built before unshift runs, so a refusal while reading a coupon, link or
    // product stores nothing. New campaigns go to the front of the list.
    world.get(campaigns).unshift({
      brand: brand.id,
      created: now(),
      fields: {
        id: world.newId(),
        currency_id: input.text('currency_id'),
        ...groups.basic(input),
        ...groups.targets(input),
        ...groups.guidelines(input),
        ...groups.coupon(input),
      },
      links: linksOf(call, Object.values(input.raw<NewCampaign['creatives']>('creatives') ?? {}).flat()),
      coupons: rows('campaign_coupon').map((row) => couponOf(call, row, world.newId())),
      products: ownProducts(call, input.list('free_product_list')).map(({ id }) => id),
      tasks: rows('tasks').map((row) => taskOf(row, world.newId())),
    })
  }),

  'campaign/check': campaigner((call) => void named(call)),
  'campaign/detail': campaigner<typeof getCampaign>((call) => named(call).fields),

  'campaign/overview': campaigner<typeof getOverview>((call) => {
    const campaign = named(call)
    return {
      campaign: campaign.fields,
      report_overview: totalsOf(call, campaign),
      coupon: campaign.coupons,
      product_list: productRows(call, campaign),
      task_list: campaign.tasks,
    }
  }),

  'campaign/modify': campaigner((call) => {
    // The module names one reader, and only the fields it gives back are overwritten. With coupon,
    // the campaign's other fields stay, and so does its separate list of coupons.
    const read =
      groups[call.input.text('module') as keyof typeof groups] ?? refuse(1, 'There is no such group')
    Object.assign(named(call).fields, read(call.input))
  }),
})

/*
 * Reads and edits what hangs on a campaign: its products, tasks, coupons and linked creatives.
 * Calls that name an existing entry find the campaign through holderOf, the others through the
 * campaign id in the input. Saving a task or coupon changes the campaign's own array through put,
 * while deleting assigns a filtered copy. Creatives are held as links, so a listing has to look up
 * the creative behind each one.
 */
import type {
  listCampaignCreatives,
  listCampaignProducts,
  listCoupons,
  listTasks,
} from '@/brand/campaigns/campaigns.api'
import type { Picks } from '@/brand/campaigns/creatives/picks'
import { actions, creatives, refuse, type BrandCall } from '~sandbox/core'
import {
  campaigner,
  couponOf,
  freeCode,
  holderOf,
  linksOf,
  named,
  ownProducts,
  productRows,
  taskOf,
} from '~sandbox/world/campaigns/campaigns'
import type { Link } from '~sandbox/world/campaigns/campaigns.records'
import { creativeRow } from '~sandbox/world/creatives/row'

/**
 * Gives undefined when no creative has the link's id, which is why callers read its type with
 * "?.".
 */
const creativeOf = ({ world }: BrandCall, link: Link) =>
  world.get(creatives).find(({ id }) => id === link.creative)

/**
 * Replaces the row with the same id in its place, or appends. It writes into the given array, so
 * callers must pass the campaign's own array and not a copy.
 */
function put<Row extends { id?: unknown }>(rows: Row[], row: Row) {
  // With ids 5, 6 and 7, a row with id 6 lands at index 1. A row with id 9 is not found (-1) and
  // lands at index 3, the end.
  const place = rows.findIndex(({ id }) => id === row.id)
  rows[place < 0 ? rows.length : place] = row
}

export default actions({
  'campaign/product_list': campaigner<typeof listCampaignProducts>((call) => {
    const data = productRows(call, named(call, 'campaign_id'))
    return { data, all_product_id: data.map(({ id }) => String(id)) }
  }),
  'campaign/save_campaign_product': campaigner((call) => {
    // The list is replaced as a whole, so a product left out of product_ids leaves the campaign.
    named(call, 'campaign_id').products = ownProducts(call, call.input.list('product_ids')).map(
      ({ id }) => id,
    )
  }),
  'campaign/delete_campaign_product': campaigner((call) => {
    const campaign = named(call, 'campaign_id')
    // The ids to delete are compared as text. One that is not in the campaign changes nothing.
    campaign.products = campaign.products.filter((id) => !call.input.list('delete_ids').includes(String(id)))
  }),
  'campaign/update_free_product': campaigner((call) => {
    const product =
      ownProducts(call, [call.input.text('product_id')])[0] ?? refuse(1, 'This product does not exist')
    // Set on the product and not on a campaign: this call reads no campaign id.
    product.isFreeSample = call.input.flag('is_free_product')
  }),

  'campaign/task_list': campaigner<typeof listTasks>((call) => named(call, 'campaign_id').tasks),
  'campaign/save_task': campaigner((call) => {
    const { world, input } = call
    // An existing task leads to its campaign by its own id, and only a new one needs campaign_id.
    const { tasks } = input.has('task_id')
      ? holderOf(call, 'tasks', input.number('task_id'))
      : named(call, 'campaign_id')
    // A task_id of 0 counts as none and gets a new id, so put appends the task.
    put(tasks, taskOf(input, input.number('task_id') || world.newId()))
  }),
  'campaign/del_task': campaigner((call) => {
    const id = call.input.number('task_id')
    const campaign = holderOf(call, 'tasks', id)
    // Checked before the list is touched, so a task that may not be deleted stays where it is.
    if (campaign.tasks.some((task) => task.id === id && !task.allow_delete))
      refuse(1, 'Partners work on this task')
    campaign.tasks = campaign.tasks.filter((task) => task.id !== id)
  }),

  'campaign/campaign_verify': campaigner((call) => void freeCode(call, call.input.text('code'))),
  'campaign/coupon_list': campaigner<typeof listCoupons>((call) => {
    const { fields, coupons } = named(call, 'campaign_id')
    return { ...fields, data: coupons }
  }),
  'campaign/save_coupon': campaigner((call) => {
    const { world, input } = call
    // The same choice as for tasks: by the coupon's id when it is given, otherwise by the
    // campaign's.
    const { coupons } = input.has('id')
      ? holderOf(call, 'coupons', input.number('id'))
      : named(call, 'campaign_id')
    put(coupons, couponOf(call, input, input.number('id') || world.newId()))
  }),
  'campaign/del_coupon': campaigner((call) => {
    const campaign = holderOf(call, 'coupons', call.input.number('id'))
    campaign.coupons = campaign.coupons.filter(({ id }) => id !== call.input.number('id'))
  }),

  'campaign/creative_all': campaigner<typeof listCampaignCreatives>((call) => {
    const entries = (type: string) =>
      named(call).links.flatMap((link) => {
        const creative = creativeOf(call, link)
        // The empty array makes flatMap skip the link, both for another type and for a creative
        // that is not found.
        if (creative?.type !== type) return []
        const row = creativeRow(call, creative)
        // The cover mark belongs to the link, so it is copied as 1 or 0 onto every image of the
        // row.
        const images = row.images.map((image) => ({ ...image, is_default: Number(link.isCover) }))
        return {
          id: link.id,
          creative_id: creative.id,
          title: creative.title,
          creative_obj: { ...row, images },
        }
      })
    return { text: entries('TEXT'), image: entries('IMAGE'), video: entries('VIDEO') }
  }),
  'campaign/batch_modify_creatives': campaigner((call) => {
    const campaign = named(call)
    // Kinds that are not in the input keep their links, and without any "creatives" nothing
    // changes.
    for (const [kind, picks] of Object.entries(call.input.raw<Picks>('creatives') ?? {})) {
      // The kind is upper-cased to match the stored type, as "image" to "IMAGE". Links of other
      // types stay, and so do links whose creative is not found.
      const others = campaign.links.filter((link) => creativeOf(call, link)?.type !== kind.toUpperCase())
      // Assigned in each round, so the next kind starts from the links this one has left.
      campaign.links = [...others, ...linksOf(call, picks)]
    }
  }),
  'campaign/del_creative': campaigner((call) => {
    const campaign = holderOf(call, 'links', call.input.number('id'))
    campaign.links = campaign.links.filter(({ id }) => id !== call.input.number('id'))
  }),
  'campaign/set_default_image': campaigner((call) => {
    const id = call.input.number('id')
    // Goes through all links of the campaign, so choosing one clears the mark on the others and a
    // single cover remains.
    for (const link of holderOf(call, 'links', id).links) link.isCover = link.id === id
  }),
})

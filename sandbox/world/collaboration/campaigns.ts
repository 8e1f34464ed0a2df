/*
 * Builds what a partner sees of the brands' campaigns and of their own proposals in them.
 * `campaignDetail` starts from `campaignRow`, which in turn spreads `brandLine`, and adds tasks,
 * products, creatives and the partner's proposals, each shaped by `progressOf`. A proposal that a
 * request names is looked up among `ownProposals`, so the id of another partner's proposal is
 * refused like an unknown one. The code here reads the world and builds new rows from it, without
 * storing anything.
 */
import { countBy, omit, uniq } from 'es-toolkit'
import type { PartnerCampaign } from '@/partner/collaboration/campaigns/records'
import { channels, creatives, productsOf, refuse, wholeAddress } from '~sandbox/core'
import type { Brand, Call, PartnerCall, World } from '~sandbox/core'
import { coverOf, isOngoing, type Campaign } from '../campaigns/campaigns.records'
import { invitationOf, namesOf, proposalsIn, proposalsOf } from '../campaigns/moves'
import { brandOf, payFields } from '../campaigns/proposals'
import type { Proposal } from '../campaigns/proposals.records'
import { categoryOf } from '../catalogue/catalogue'
import { creativeRow } from '../creatives/row'
import { productRow } from '../offers/products'

/**
 * Takes a list or a comma-separated text, as String() joins an array with commas: ['a,b', 'c']
 * gives a, b and c. Empty entries are dropped, but spaces around an entry stay.
 */
export const entriesOf = (value: string | string[]) => String(value).split(',').filter(Boolean)

/**
 * The keys must cover every `special_type`, because `campaignRow` reads `.code` from the result
 * without a check.
 */
export const brandTypeOf = ({ special_type }: Brand) =>
  ({
    '': { code: '1', name: 'dtc' },
    AMAZON: { code: '2', name: 'amz' },
    WALMART: { code: '3', name: 'wmt' },
  })[special_type]

/**
 * One channel with status 1 is enough, whatever the state of the partner's others.
 */
export const mayApply = (world: World, campaign: Campaign, uid: number) =>
  isOngoing(campaign) && world.get(channels).some((one) => one.uid === uid && one.status === 1)

export const ownProposals = ({ world, partner }: PartnerCall) =>
  proposalsIn(world).filter(({ uid }) => uid === partner.uid)

export const partnersProposal = (call: PartnerCall, field = 'proposal_id') =>
  ownProposals(call).find(({ id }) => id === call.input.number(field)) ??
  refuse(1, 'This proposal does not exist')

/**
 * Without a list of brands the optional chain gives undefined, which is not false, so nothing is
 * refused. An empty list, though, refuses every brand.
 */
export function checkUnrestricted({ partner }: PartnerCall, brand: number) {
  if (partner.onlyBrands?.includes(brand) === false) refuse(1, 'Your account cannot do this with this brand')
}

export function brandLine(call: Call, campaign: Campaign) {
  const { id, m_id, sitename, logo, site_url } = brandOf(call.world, campaign)
  const image = wholeAddress(call, coverOf(call.world, campaign))
  return { brand_id: id, m_id, sitename, brand_host: site_url, image, logo: wholeAddress(call, logo) }
}

/**
 * The counts go by the statuses that occur: tasks in states A, A and B give { A: 2, B: 1 }, and a
 * status without tasks is missing rather than 0.
 */
export const progressOf = (proposal: Proposal, campaign: Campaign) => ({
  ...payFields(proposal, campaign),
  id: proposal.id,
  status: proposal.status,
  last_remind_time: proposal.reminded,
  task_num: proposal.tasks.length,
  task_status_list: countBy(proposal.tasks, ({ status }) => status),
})

/** `uid` is 0 for a visitor. The budget stays the brand's own. */
export function campaignRow(call: Call, campaign: Campaign, uid: number) {
  const { fields, tasks } = campaign
  const brand = brandOf(call.world, campaign)
  // The brand's line is spread after the campaign's fields, so its keys win. Countries and
  // platforms are flattened to texts without repeats, the platforms being taken from the tasks:
  // tasks for 'x,y' and 'y,z' give 'x,y,z'.
  return {
    ...omit(fields, ['amount_total', 'location', 'platforms', 'gift_card_amount_upper']),
    ...brandLine(call, campaign),
    gift_card_amount: fields.gift_card_amount_upper,
    brand_category: categoryOf(brand),
    brand_description: brand.about,
    brand_type: brandTypeOf(brand).code,
    country_id: uniq(fields.location.map(({ country_id }) => country_id)).join(','),
    content_platforms: uniq(tasks.flatMap(({ platform }) => entriesOf(platform))).join(','),
    is_invited: invitationOf(call.world, campaign, uid) ? 1 : 0,
    is_apply: mayApply(call.world, campaign, uid) ? 1 : 0,
  }
}

export function campaignDetail(call: Call, campaign: Campaign, uid: number): PartnerCampaign {
  const { world } = call
  const brand = brandOf(world, campaign)
  // A link whose creative is gone or of another type yields an empty list, which flatMap drops.
  // The `id` handed out is that of the link, while the creative's own stands in `creative_obj`.
  const creativesOf = (type: string) =>
    campaign.links.flatMap(({ id, creative }) => {
      const found = world.get(creatives).find((one) => one.id === creative && one.type === type)
      return found ? { id, creative_obj: creativeRow({ ...call, brand }, found) } : []
    })
  // Proposals without a group name are filtered out first, which is what the `!` at `status_txt`
  // relies on. The filter also makes a new array, so reversing it leaves the order of the stored
  // proposals alone.
  return {
    ...campaignRow(call, campaign, uid),
    task_list: campaign.tasks.map((task) => ({
      ...task,
      ...{ id: task.id!, format: entriesOf(task.format), platform: entriesOf(task.platform) },
    })),
    product_list: productsOf(world, { brand: brand.id })
      .filter(({ id }) => campaign.products.includes(id))
      .map((product) => ({
        ...productRow({ ...call, partner: { uid } }, { product, entry: { brand } }),
        is_free_product: product.isFreeSample ? 1 : 0,
      })),
    creative_list: { text: creativesOf('TEXT'), image: creativesOf('IMAGE'), video: creativesOf('VIDEO') },
    coupon_list: campaign.coupons,
    proposal_list: proposalsOf(world, campaign)
      .filter((one) => one.uid === uid && namesOf(one).group)
      .reverse()
      .map((one) => ({
        ...progressOf(one, campaign),
        status_txt: namesOf(one).group!,
        updated_time: one.changed,
        tasks: one.tasks.map(({ task, platform, review, post }) => ({
          ...{ task_id: task, platform },
          ...{ deadline_for_review: review, deadline_for_post: post },
        })),
        shipping_address_id: one.address?.id,
        coupon_list: one.coupons[0] ?? null,
        apply_content: one.message,
        media_kit: one.mediaKit,
      })),
  }
}

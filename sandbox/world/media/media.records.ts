/*
 * Keeps the popular brand's media campaigns, finds the one that a call asks for, and signs a page
 * name with an id.
 */
import { createHmac, randomUUID } from 'node:crypto'
import type { MediaCampaign } from '@/brand/partners/media/media.api'
import {
  channels,
  daysAgo,
  popular,
  records,
  refuse,
  type BrandCall,
  type Channel,
  type World,
} from '~sandbox/core'

/** Nest & Needle has campaigns already, Homebody Weekly none. */
export const runsMediaCampaigns = ({ uid }: Channel) => uid === 22907 || uid === 30951

/**
 * One campaign for each status, all with the first channel that `runsMediaCampaigns` accepts;
 * without such a channel, reading `.id` throws. Place 1 gets id 4102, a budget of 300 and a
 * creation time 12 days back.
 */
export const mediaCampaigns = records('mediaCampaigns', (world) =>
  ['draft', 'unpaid', 'paid', 'created'].map(
    (status, place): MediaCampaign & { brand: number; publisher_id: number } => ({
      brand: popular,
      publisher_id: world.get(channels).find(runsMediaCampaigns)!.id,
      campaign_id: 4101 + place,
      status,
      asin: `B0HOLLIN0${place + 1}`,
      brand_name: 'Hollin & Rye',
      business_category: 'Lifestyle',
      campaign_budget: 150 * (place + 1),
      email: 'nora@hollin.example',
      full_name: 'Nora Lindqvist',
      shipping_time: place + 2,
      created_at: daysAgo(3 + 9 * place).unix(),
    }),
  ),
)

/**
 * Brand and id must both match, so another brand's campaign gets the same refusal as an id that
 * nobody has.
 */
export const mediaCampaignAsked = ({ world, brand, input }: BrandCall) =>
  world
    .get(mediaCampaigns)
    .find((one) => one.brand === brand.id && one.campaign_id === input.number('campaign_id')) ??
  refuse(1, 'This campaign does not exist')

/**
 * The secret is random and belongs to the world, so a signature made in one world does not match
 * in another.
 */
const key = records('mediaKey', () => ({ secret: randomUUID() }))
export const signature = (world: World, page: string, id: number) =>
  createHmac('sha256', world.get(key).secret).update(`${page} ${id}`).digest('hex')

/*
 * Covers both ends of media campaigns: the brand's routes, which list and create campaigns and
 * sign links, and the service pages that those links open. signing and servicePage each compute a
 * signature from the page name and id, and a page shows its content only if the two agree. The
 * editor is the one page that changes a campaign, by moving its status on.
 */
import { html } from 'hono/html'
import type { createMediaCampaign, listMediaCampaigns, signPage } from '@/brand/partners/media/media.api'
import {
  actions,
  brand,
  channels,
  now,
  open,
  refuse,
  wholeAddress,
  type BrandCall,
  type Call,
} from '~sandbox/core'
import { outsidePage } from '~sandbox/world/auth/outsidePage'
import {
  mediaCampaignAsked,
  mediaCampaigns,
  runsMediaCampaigns,
  signature,
} from '~sandbox/world/media/media.records'

/**
 * Gives the id only of a channel that exists and runs media campaigns, and refuses otherwise.
 * Listing, creating and two of the signed links depend on this check.
 */
const publisherAsked = ({ world, input }: BrandCall) =>
  world.get(channels).find((one) => one.id === input.number('publisher_id') && runsMediaCampaigns(one))?.id ??
  refuse(1, 'This publisher runs no media campaigns')
const campaignAsked = (call: BrandCall) => Number(mediaCampaignAsked(call).campaign_id)

/**
 * The page name goes into both the path and the signature, so it must equal the route's ending and
 * the name given to servicePage.
 */
const signing = (page: string, idOf: (call: BrandCall) => number) =>
  brand<typeof signPage>((call) => ({
    url: wholeAddress(
      call,
      `/a/media_service/${page}?id=${idOf(call)}&signature=${signature(call.world, page, idOf(call))}`,
    ),
  }))

/** A page of the service, which knows nobody but by the signature. */
const servicePage = (page: string, title: string, content: (call: Call) => unknown) =>
  open((call) => {
    const isSigned = call.input.text('signature') === signature(call.world, page, call.input.number('id'))
    return outsidePage(
      'the media service',
      isSigned ? title : 'This link is not valid',
      isSigned ? content(call) : '',
    )
  })

/**
 * The assertion leans on servicePage, which calls the content only after the signature has matched
 * the id.
 */
const campaignOf = ({ world, input }: Call) =>
  world.get(mediaCampaigns).find(({ campaign_id }) => campaign_id === input.number('id'))!
const summary = (call: Call) => html`<p>${campaignOf(call).asin} is ${campaignOf(call).status}.</p>`
/**
 * What finishing in the editor leads to: a draft becomes unpaid, a paid campaign becomes created.
 * A status that is not a key here stays as it is.
 */
const finished: Record<string, string> = { draft: 'unpaid', paid: 'created' }

export default actions({
  'media_campaign/list': brand<typeof listMediaCampaigns>((call) => ({
    list: call.world
      .get(mediaCampaigns)
      .filter((one) => one.brand === call.brand.id && one.publisher_id === publisherAsked(call)),
  })),
  'media_campaign/create': brand<typeof createMediaCampaign>((call) => {
    const { world, brand, input } = call
    // The fields are read while the new record is being built, before unshift runs, so a missing
    // one is refused by name and no partial campaign is stored.
    const given = (field: string) => input.text(field) || refuse(1, `"${field}" is missing`)
    const campaign_id = world.newId()
    world.get(mediaCampaigns).unshift({
      brand: brand.id,
      publisher_id: publisherAsked(call),
      campaign_id,
      status: 'draft',
      created_at: now(),
      asin: given('asin'),
      brand_name: given('brand_name'),
      business_category: given('business_category'),
      campaign_budget: given('campaign_budget'),
      email: given('email'),
      full_name: given('full_name'),
      shipping_time: given('shipping_time'),
    })
    return { campaign_id }
  }),
  'media_campaign/sign_url': signing('editor', campaignAsked),
  'media_campaign/sign_view_url': signing('view', campaignAsked),
  'media_campaign/sign_creators_url': signing('creators', publisherAsked),
  'media_campaign/sign_notification_url': signing('notifications', publisherAsked),

  'media_service/editor': servicePage('editor', 'Campaign editor', (call) => {
    const campaign = campaignOf(call)
    // Viewing changes nothing; only the posted form moves the status. After draft has become
    // unpaid the button disappears, as unpaid has no next step here.
    if (call.request.method === 'POST') campaign.status = finished[campaign.status] ?? campaign.status
    return html`${summary(call)}${campaign.status in finished ? html`<form method="post"><button>Finish</button></form>` : ''}`
  }),
  'media_service/view': servicePage('view', 'Campaign', summary),
  'media_service/creators': servicePage(
    'creators',
    'Creators',
    () => html`<p>Twelve creators work with this publisher.</p>`,
  ),
  'media_service/notifications': servicePage(
    'notifications',
    'Notifications',
    () => html`<p>Nothing new.</p>`,
  ),
})

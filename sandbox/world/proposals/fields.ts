/*
 * Builds the fields that the brand's and the partner's pages have in common, from one stored
 * proposal. listFields serves the lists and makes a row for each task through taskFields;
 * detailFields adds what only a single proposal's page needs, such as the contract, creatives and
 * shipments. The side is passed along because the status wording and the "my signed" flag depend
 * on who is reading. Nothing here changes the proposal.
 */
import { omit } from 'es-toolkit'
import type { CollabContract, CollabTask } from '@/shared/collab/records'
import { brands, creatives, products, wholeAddress, type Call, type Mode, type World } from '~sandbox/core'
import { shipmentFields, shipmentsOf } from '../campaigns/shipments'
import { countsOf, draftIdOf, workFields } from '../campaigns/tasks'
import { creativeRow } from '../creatives/row'
import { offeredCard, onChannel, partnerOf } from './cards'
import { displayStatusFor } from './moves'
import { chancesOf } from './progress'
import { hasBegun, needsContract, priceOf, type Proposal, type Task } from './proposal'

export const brandOf = (world: World, { brand }: Proposal) =>
  world.get(brands).find(({ id }) => id === brand)!

/**
 * One parcel without a code is enough; a proposal with no parcels lacks nothing.
 */
export const lacksTracking = (world: World, proposal: Proposal) =>
  shipmentsOf(world, proposal).some(({ code }) => !code)

/**
 * A task in a status not listed here shows its draft as approved, so a new status that comes
 * before approval needs an entry.
 */
const draftStatuses: Partial<Record<Task['status'], string>> = {
  awaiting_review: 'await',
  to_be_revised: 'returned',
}

/**
 * The task shows as Pending until the proposal has begun, whatever its own status says. Its
 * display_id is its place in the proposal counted from 1, so reordering the tasks renumbers them.
 * The draft's time is taken from the log, which has the newest entry first: find() therefore gives
 * the latest DraftUp event of this task, and the task's last change stands in if there is none.
 */
function taskFields(call: Call, proposal: Proposal, task: Task) {
  const { draft, post, ...work } = workFields(call, task)
  // For an influencer with 2 chances whose draft went back once, 1 is left.
  const chances = chancesOf(call.world, proposal)
  return {
    ...onChannel(call.world, omit(task, ['draft', 'fileName', 'feedback', 'posts', 'changed', 'returns'])),
    ...{ ...work, quantity: 1, display_id: proposal.tasks.indexOf(task) + 1 },
    status: hasBegun(proposal) ? task.status : 'Pending',
    rate_card_status: proposal.status,
    contents: post.map((link, nth) => ({ ...link, ...countsOf(task, nth) })),
    draft: task.draft
      ? {
          ...{ ...draft, id: draftIdOf(task), status: draftStatuses[task.status] ?? 'approved' },
          created_time:
            proposal.log.find(({ event, event_id }) => /^DraftUp/.test(event) && event_id === task.id)
              ?.created_time ?? task.changed,
          ...{ revision_chance_total: chances, revision_chance_left: chances - task.returns },
        }
      : undefined,
  } satisfies CollabTask
}

/** What both lists show, each with its own word for the status. */
export function listFields(call: Call, side: Mode, proposal: Proposal) {
  // Flags go out as 0 or 1, and the content rights count as enabled simply because they exist.
  const { id, uid, card, status, collaboration_models, content_rights, created_time, approved_time } =
    proposal
  const partner_name = partnerOf(call.world, uid).name
  return {
    ...{ proposal_id: id, proposal_no: `RC${id}`, campaign_id: 0, rate_card_id: card.id },
    ...{ collaboration_type: 'RateCard', collaboration_name: `Rate card of ${partner_name}` },
    ...{ partner_name, brand_name: brandOf(call.world, proposal).sitename },
    ...{ rate_card_status: status, display_status: displayStatusFor(side, proposal) },
    ...{ collaboration_models, content_rights, enable_content_rights: Number(Boolean(content_rights)) },
    ...{ created_time, approved_time, price: priceOf(proposal) },
    contract_required: Number(needsContract(proposal)),
    tasks: proposal.tasks.map((task) => taskFields(call, proposal, task)),
  }
}

export function contractOf(call: Call, side: Mode, { files }: Proposal): CollabContract | null {
  if (!files.length) return null
  // True when every given side has signed every file. With two files, both signed by the brand and
  // one by the partner, merchant_signed is true while media_signed and all_signed are false. The
  // typed names stay here; the rows carry flags only.
  const signedBy = (...sides: Mode[]) => files.every((file) => sides.every((one) => file[one]))
  return {
    ...{
      merchant_signed: signedBy('brand'),
      media_signed: signedBy('partner'),
      all_signed: signedBy('brand', 'partner'),
    },
    files: files.map(({ file_url, file_name, ...names }) => ({
      ...{ file_name, file_url: wholeAddress(call, file_url), my_signed: names[side] ? 1 : 0 },
      ...{ merchant_signed: Boolean(names.brand), media_signed: Boolean(names.partner) },
      fully_signed: Boolean(names.brand && names.partner),
    })),
  }
}

/** What both pages show beyond their lists. */
export function detailFields(call: Call, side: Mode, proposal: Proposal) {
  const { world } = call
  const brand = brandOf(world, proposal)
  // Rows come in the order of the stored creatives, not of the ids in the proposal, and an id with
  // no stored creative is left out.
  const creativeRows = (type: string) =>
    world
      .get(creatives)
      .filter((one) => one.type === type && proposal.creatives.includes(one.id))
      .map((one) => {
        // The proposal's own brand is put into the call, so the row is made for that brand
        // whichever side is asking.
        const row = creativeRow({ ...call, brand }, one)
        const videos = row.videos.map((video) => ({ ...video, video_url: video.url }))
        return { creative_id: one.id, title: one.title, creative_obj: { ...row, videos } }
      })
  // The brand is compared too, so another brand's product with the same sku cannot lend its
  // picture.
  const pictureOf = (sku: string) =>
    wholeAddress(call, world.get(products).find((one) => one.brand === brand.id && one.sku === sku)?.image)
  return {
    rate_card: offeredCard(call, proposal.card),
    creatives: { text: creativeRows('TEXT'), image: creativeRows('IMAGE'), video: creativeRows('VIDEO') },
    commission_rate: proposal.commission_rate,
    coupon_enabled: Number(Boolean(proposal.coupon)),
    coupon_offer: proposal.coupon,
    coupon_list: proposal.coupons,
    contract: contractOf(call, side, proposal),
    fulfillments: shipmentsOf(world, proposal).map((shipment) => {
      const fields = shipmentFields(world, shipment)
      return {
        ...fields,
        product_list: fields.product_list?.map((one) => ({ ...one, image: pictureOf(one.sku) })),
      }
    }),
    proposal_log: proposal.log,
  }
}

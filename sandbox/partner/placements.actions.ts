/*
 * Lists a partner's advertisement placements and takes the partner's answers to them. A pending
 * placement becomes approved or rejected, and an approved one can then take a report of the
 * published content. Each of these changes goes through asked, which finds the partner's own
 * placement in the expected status, and the handler then writes to that record. A rejection also
 * returns the price to the brand's balance and adds a refund bill.
 */
import type { DealSiteAdRecord } from '@/partner/catalogue/placements/placements.api'
import { actions, brands, now, partner, refuse, toCents, type PartnerCall } from '~sandbox/core'
import { addBill } from '~sandbox/world/billing/paymentTypes'
import { placements, typedOf, type Placement } from '~sandbox/world/catalogue/placements.records'

/**
 * The outer id is the placement's id plus 60,000, while the proposal keeps the plain one:
 * placement 12 gives 60012 and '12'. asked compares with the plain id, so answers have to send
 * that of the proposal. Without a report the content is pending, its texts are empty and its times
 * are '0'.
 */
function record({ world, request }: PartnerCall, placement: Placement) {
  const brand = world.get(brands).find(({ id }) => id === placement.brand)!
  const { id, report, remarks } = placement
  const { origin } = new URL(request.url)
  const track = `${origin}/track?mid=${brand.id}&placement=${id}`
  return {
    id: id + 60_000,
    price: placement.price,
    remark: remarks[0],
    proposal: {
      id: String(id),
      ...typedOf(placement, brand),
      campaign_name: placement.campaign_name,
      aff_ba: placement.aff_ba,
      aff_ba_unit: placement.aff_ba_unit,
      discount_start_time: String(placement.from),
      discount_end_time: String(placement.to),
      coupon_discount: placement.coupon_discount,
      status: placement.status,
      content_status: report ? 'uploaded' : 'pending',
      content_url: report?.url ?? '',
      content_snapshot: report ? origin + report.file : '',
      ad_start_time: String(report?.from ?? 0),
      ad_end_time: String(report?.to ?? 0),
      track_url: track,
      shorten_url: `${origin}/track?s=p${id}`,
      remark: remarks[1],
      merchant: { id: brand.id, m_id: brand.m_id, sitename: brand.sitename, logo: brand.logo },
    },
  }
}

const own = ({ world, partner }: PartnerCall) =>
  world.get(placements).filter(({ uid }) => uid === partner.uid)

/**
 * A placement that ends at this very moment still counts as running. Pending ones whose time has
 * run out move to expired along with approved ones, and rejected ones appear in no list.
 */
const lists: Record<string, (placement: Placement) => boolean> = {
  invitation: ({ status, to }) => status === 'pending' && to >= now(),
  current: ({ status, to }) => status === 'approved' && to >= now(),
  expired: ({ status, to }) => status !== 'rejected' && to < now(),
}

/**
 * Returns the stored record, not a copy, because the callers change it directly. The status check
 * keeps a placement from being answered twice.
 */
function asked(call: PartnerCall, status: Placement['status']) {
  const found = own(call).find(({ id }) => id === call.input.number('id'))
  if (!found) refuse(1, 'This advertisement does not exist')
  if (found.status !== status) refuse(1, 'You have answered this already')
  return found
}

export default actions({
  'deal_site_ad/list': partner<{ data: DealSiteAdRecord[] }>((call) => {
    const { input } = call
    // Looked up before any placement is read, so an unknown status is refused and does not give an
    // empty list.
    const isListed = lists[input.text('status')] ?? refuse(1, 'There is no such list')
    // This filter has to run after record, since content_status exists only in the built row. An
    // empty value lets every row through.
    const content = input.text('content_status')
    return {
      data: own(call)
        .filter((placement) => isListed(placement))
        .filter(({ brand }) => !input.has('brand_id') || brand === input.number('brand_id'))
        .map((placement) => record(call, placement))
        .filter(({ proposal }) => !content || proposal.content_status === content),
    }
  }),

  'deal_site_ad/approve': partner((call) => {
    asked(call, 'pending').status = 'approved'
  }),

  'deal_site_ad/reject': partner((call) => {
    // The reason is read first, so a call without one changes nothing.
    const reason = call.input.text('reason') || refuse(1, 'Say why')
    const placement = Object.assign(asked(call, 'pending'), { status: 'rejected', reason })
    const brand = call.world.get(brands).find(({ id }) => id === placement.brand)!
    // Made a number before adding, since a price held as text would be joined to the balance
    // instead of added.
    const amount = Number(placement.price)
    brand.balance = toCents(brand.balance + amount)
    addBill(
      { world: call.world, brand },
      { type: 'refund', description: placement.campaign_name, amount, paid_type: 'balance' },
    )
  }),

  'deal_site_ad/upload_content': partner((call) => {
    const { input } = call
    const placement = asked(call, 'approved')
    // The host needs a dot followed by a letter, digit or underscore, so a bare localhost is
    // refused.
    if (!/^https?:\/\/[^/]+\.\w/.test(input.text('url'))) refuse(1, 'Invalid content url')
    if (!input.text('filepath').startsWith('/')) refuse(1, 'The file is missing')
    const [from, to] = [input.number('start_time'), input.number('end_time')]
    // Both ends may touch the discount's: with 100 to 200, a run from 100 to 200 passes and one
    // from 90 to 150 does not.
    if (from < placement.from || to > placement.to || from > to)
      refuse(1, 'The advertisement can only run while the discount does')
    // The status stays approved, so a later upload replaces this report.
    placement.report = { url: input.text('url'), file: input.text('filepath'), from, to }
  }),
})

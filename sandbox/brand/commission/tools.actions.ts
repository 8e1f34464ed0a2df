/*
 * Serves three tools of a brand: keywords with a permission status, custom link parameters, and
 * coupon codes credited to a publisher. Keywords and coupons are reached through keywordsOf and
 * couponsOf, which check the scope and narrow the rows to the brand, while the parameter actions
 * check their scope themselves. Those helpers hand out the stored objects, so assigning to a found
 * row changes the record.
 */
import type { listCoupons } from '@/brand/commission/coupons/coupons.api'
import type { listKeywords } from '@/brand/commission/ppc/ppc.api'
import type { LinkParameter, getLinkParameters } from '@/brand/commission/utm/utm.api'
import { rateFault } from '@/shared/commission/rule'
import { actions, brand, checkScope, now, page, partners, refuse, type BrandCall } from '~sandbox/core'
import { membersOf } from '~sandbox/world/commission/rules'
import {
  attributions,
  linkParameters,
  parametersOf,
  ppcKeywords,
  type Attribution,
} from '~sandbox/world/commission/tools.records'

function keywordsOf(call: BrandCall) {
  checkScope(call, 'view_ppc_restriction_rules')
  return call.world.get(ppcKeywords).filter(({ brand }) => brand === call.brand.id)
}
function couponsOf(call: BrandCall) {
  checkScope(call, 'view_coupon_attribution')
  return call.world.get(attributions).filter(({ brand }) => brand === call.brand.id)
}
/**
 * Looks just among the rows it is given. Callers pass the brand's own rows, so an id of another
 * brand is refused as if it did not exist.
 */
const asked = <Row extends { id: unknown }>(rows: Row[], { input }: BrandCall) =>
  rows.find(({ id }) => id === input.number('id')) ?? refuse(1, 'This entry does not exist')
/**
 * Input other than exactly 'ALLOW' counts as 'DISALLOW', missing input included.
 */
const statusAsked = ({ input }: BrandCall) => (input.text('status') === 'ALLOW' ? 'ALLOW' : 'DISALLOW')

/**
 * Refuses a code that overlaps another entry of the brand in time, ignoring case. If SAVE10 runs
 * from 100 to 200, then save10 from 150 to 250 is taken, but from 200 to 300 it is free, since
 * touching ends do not overlap. An entry is not compared with itself, which lets an existing one
 * be activated again.
 */
function checkFree(call: BrandCall, { id, coupon, start_time, end_time }: Attribution) {
  const isTaken = couponsOf(call).some(
    (one) =>
      one.id !== id &&
      one.coupon.toLowerCase() === coupon.toLowerCase() &&
      one.start_time < end_time &&
      one.end_time > start_time,
  )
  if (isTaken) refuse(1, 'This code is attributed already for these days')
}

export default actions({
  'tools/ppc_list': brand<typeof listKeywords>((call) => page(keywordsOf(call), call.input)),

  'tools/ppc_save': brand((call) => {
    const { world, input } = call
    // Needed for a new keyword too, because this call is what checks the scope.
    const own = keywordsOf(call)
    const fields = {
      keywords: input.text('keywords'),
      notes: input.text('notes'),
      status: statusAsked(call),
    } as const
    if (!fields.keywords) refuse(1, 'A keyword is needed')
    if (input.has('id')) Object.assign(asked(own, call), fields)
    else world.get(ppcKeywords).unshift({ id: world.newId(), brand: call.brand.id, ...fields })
  }),

  'tools/ppc_status': brand((call) => {
    const rule = asked(keywordsOf(call), call)
    const all = call.world.get(ppcKeywords)
    // The index is sought in the full list, where the same object sits among the rows of other
    // brands.
    if (call.input.text('status') === 'DELETED') all.splice(all.indexOf(rule), 1)
    else rule.status = statusAsked(call)
  }),

  'user/getCustomParams': brand<typeof getLinkParameters>((call) => {
    checkScope(call, 'view_link_parameters')
    return parametersOf(call.world, call.brand.id)
  }),

  'user/updateCustomParams': brand((call) => {
    checkScope(call, 'view_link_parameters')
    // The list sent replaces the former one as a whole, so sending none clears the parameters.
    const rows = call.input.raw<LinkParameter[]>('custom_params') ?? []
    if (rows.some(({ name, type }) => !name || !type)) refuse(1, 'A parameter needs a name and a type')
    // A Set drops repeats: three rows with two distinct names give a size of 2, and the call is
    // refused.
    if (new Set(rows.map(({ name }) => name)).size < rows.length)
      refuse(1, 'Two parameters have the same name')
    call.world.get(linkParameters)[call.brand.id] = rows
  }),

  'couponTracking/list': brand<typeof listCoupons>((call) => {
    const nameOf = (uid: unknown) => call.world.get(partners).find((one) => one.uid === uid)?.name ?? ''
    return page(
      couponsOf(call).map((one) => ({ ...one, publisher_nickname: nameOf(one.publisher_uid) })),
      call.input,
    )
  }),

  'couponTracking/create': brand((call) => {
    const { world, input } = call
    const made: Attribution = {
      id: world.newId(),
      brand: call.brand.id,
      coupon: input.text('coupon'),
      aff_ba: input.text('aff_ba'),
      aff_ba_unit: input.text('aff_ba_unit') === 'ORIC' ? 'ORIC' : '%',
      publisher_uid: input.number('publisher_uid'),
      start_time: input.number('start_time', now()),
      end_time: input.number('end_time'),
    }
    checkFree(call, made)
    if (!made.coupon) refuse(1, 'A coupon code is needed')
    const { floor = 0 } = call.brand
    if (rateFault(input.text('aff_ba'), made.aff_ba_unit, floor))
      refuse(1, `The rate must lie between ${floor} and 100`)
    // The clock is read again here and may have moved on since `made` was built, so a start given
    // as 'now' is exempt.
    if (made.start_time < now() && input.text('start_time') !== 'now')
      refuse(1, 'Start time should be greater than now')
    if (made.end_time < made.start_time) refuse(1, 'The end lies before the start')
    if (!membersOf(call).some(({ partner }) => partner.uid === made.publisher_uid))
      refuse(1, 'Choose one of your publishers')
    world.get(attributions).unshift(made)
  }),

  'couponTracking/expire': brand((call) => {
    // The entry stays in the list; ending it now frees the code for a later period.
    asked(couponsOf(call), call).end_time = now()
  }),

  'couponTracking/active': brand((call) => {
    const coupon = asked(couponsOf(call), call)
    // Tries the new start on a copy, so a refusal leaves the stored entry unchanged.
    checkFree(call, { ...coupon, start_time: now() })
    coupon.start_time = now()
  }),
})

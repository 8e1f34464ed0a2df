/*
 * Answers the partner's dashboard: the first page with its notices, brand counts, balance and
 * featured brands, and the click and sales figures for a chosen span of days. Both handlers only
 * read the world. Orders pass through inDollars before they are summed, because amounts in
 * different currencies could not be added up.
 */
import type { DashboardPerformance, fetchBasicData } from '@/partner/dashboard/dashboard.api'
import {
  actions,
  brands,
  channels,
  clicksOf,
  commissionIn,
  daysAgo,
  moneyText,
  ordersOf,
  partner,
  refuse,
  relations,
  sum,
  type ApplyStatus,
  type Asked,
  type PartnerCall,
  type World,
} from '~sandbox/core'
import { countries } from '~sandbox/core/lists'
import { announcements } from '~sandbox/world/messaging/announcements'
import { inDollars } from './dollars'

/** As the dashboard shows them, in dollars whatever the brand's currency. */
function figures(world: World, asked: Asked) {
  const orders = ordersOf(world, asked).map(inDollars(world))
  // performance_sales is the number of orders and not a sum of money. All four figures leave as
  // text, so 1234 clicks read "1,234".
  return {
    performance_clicks: sum(clicksOf(world, asked), 'clicks').toLocaleString('en-US'),
    performance_sales: orders.length.toLocaleString('en-US'),
    performance_amount: moneyText(sum(orders, 'amount'), 'USD'),
    performance_comm: moneyText(sum(orders, 'commission'), 'USD'),
  }
}

/** Approved and not paid out yet; on hold where the brand's funds have run out. */
function balance({ world, partner }: PartnerCall) {
  const orders = ordersOf(world, { uid: partner.uid }).map(inDollars(world))
  // A brand counts as out of funds below 100: a balance of 99 puts it in the set, exactly 100 does
  // not.
  const poor = new Set(world.get(brands).flatMap(({ id, balance }) => (balance < 100 ? [id] : [])))
  const onHold = orders.filter(({ brand }) => poor.has(brand))
  // The frozen sum is a part of the balance and is not taken off it.
  return { balance: commissionIn(orders, 'effective'), frozen_balance: commissionIn(onHold, 'effective') }
}

function brandCounts({ world, partner }: PartnerCall) {
  const own = world.get(relations).filter(({ uid }) => uid === partner.uid)
  // Relations are kept per channel, so the Set counts a brand once however many channels share the
  // status. A brand that adopted one channel and refused another still counts under both.
  const count = (asked: ApplyStatus) =>
    new Set(own.filter(({ status }) => status === asked).map(({ brand }) => brand)).size
  const joined = count('adopt')
  return {
    joined,
    untreated_apply: count('verifing'),
    refused: count('refuse'),
    no_joined: world.get(brands).filter(({ program_status }) => program_status === 1).length - joined,
  }
}

/**
 * One entry for each of the six places that featured() fills; widening its slice needs more
 * entries here.
 */
const payDays = [30, 45, 30, 60, 45, 0]

/** Brands that pay for a place on every partner's first page. */
function featured({ world, partner }: PartnerCall) {
  const own = world.get(channels).filter(({ uid, status }) => uid === partner.uid && status === 1)
  // Any relation takes the pair, whatever its status. The space keeps brand 1 with channel 23
  // apart from brand 12 with channel 3.
  const taken = new Set(world.get(relations).map(({ brand, channel }) => `${brand} ${channel}`))
  // The slice comes after the filter, so it skips the first two suitable brands and keeps up to
  // six. place therefore runs from 0 to 5.
  return world
    .get(brands)
    .filter(({ logo, program_status, isNew }) => logo && program_status === 1 && !isNew)
    .slice(2, 8)
    .map(({ id, m_id, sitename, logo, site_url, commission, regions }, place) => ({
      id,
      m_id,
      sitename,
      logo,
      site_url,
      cname: '',
      comm_rate: `${commission}%`,
      primary_region: countries.find(({ code }) => code === regions[0])!.name_en,
      billing_cycle_unit: payDays[place]!,
      noApplyCount: own.filter((channel) => !taken.has(`${id} ${channel.id}`)).length,
    }))
}

export default actions({
  'dashboard/basic': partner<typeof fetchBasicData>((call) => {
    const { world, partner, me } = call
    // Channels of every status are listed here, unlike in featured(), which counts only those with
    // status 1.
    const own = world.get(channels).filter(({ uid }) => uid === partner.uid)
    // The first announcement stands alone on top and the next four follow. In sitelist the id is
    // padded to eight digits, so 512 becomes QX00000512.
    return {
      notice_top: announcements().slice(0, 1),
      notice: announcements().slice(1, 5),
      banner_list: ['home', 'audio', 'coffee'].map((name) => ({
        picurl: `sandbox/files/banner-${name}.png`,
        jumpurl: `${new URL(call.request.url).origin}/partner/dashboard`,
      })),
      default_site: { title: own.find(({ isdefault }) => isdefault)?.title ?? '' },
      ...brandCounts(call),
      ...balance(call),
      is_show_announcement: me.isInformed ? 1 : 0,
      sitelist: own.map(({ id }) => ({ id, medium_id: `QX${String(id).padStart(8, '0')}` })),
      merchant_list: featured(call),
    }
  }),

  'dashboard/performance': partner<{ err: string; performance?: DashboardPerformance }>(
    ({ world, partner, input }) => {
      const [from, to] = [input.text('startdate'), input.text('enddate')]
      if (!from || !to) refuse(1, 'Choose the days')
      // Days written as YYYY-MM-DD sort as text in the order of time, so plain comparison works.
      // Days too far back come back as err in a normal answer, not as a refusal.
      if (from < daysAgo(800).format('YYYY-MM-DD')) return { err: 'Choose days of the last two years' }
      // A site_id of 0 becomes undefined, the same as naming no channel.
      const channel = input.number('site_id') || undefined
      return { err: '', performance: figures(world, { uid: partner.uid, channel, from, to }) }
    },
  ),
})

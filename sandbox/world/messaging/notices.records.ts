/*
 * Keeps the notices of brands and partners in one list, where a text key made by `ownerOf` tells
 * whose each one is. The samples are drawn at random from two sets of wordings, with dates and
 * read marks that follow from their place. Lists and unread counts filter by the key, and
 * `noticeToBrand` puts new notices at the front.
 */
import dayjs from 'dayjs'
import {
  type MemberCall,
  type PartnerCall,
  brands,
  channels,
  daysAgo,
  partners,
  productsOf,
  records,
} from '~sandbox/core'
import { amazonBrandsOf } from '../earnings/facts'

export interface Notice {
  id: number
  /**
   * "brand 11842" or "partner 18224"; it must be spelled just as `ownerOf` does, or nobody sees
   * the notice.
   */
  owner: string
  notice_type: string
  msg_type: string
  /**
   * Text and not a number or boolean: '0' is truthy, so compare it with the string.
   */
  is_read: '0' | '1'
  created_time: string
  content: string
  avatar: string
  uid: number
  atype: string
  extend_data: { m_ids?: number[] }
}

/**
 * `msg_type` may be left out and then becomes an empty string.
 */
type Wording = [notice_type: string, content: string, msg_type?: string]

/**
 * Both values stand in single quotes inside a double-quoted attribute, so neither may contain a
 * quote of either kind.
 */
const goTo = (url: string, scope: string, text: string) =>
  `<a href="javascript:;" onclick="noticeGoTo('${url}', '${scope}')">${text}</a>`

const toBrands = (name: string): Wording[] => [
  [
    'affiliate_relationship',
    `<b>${name}</b> applied to your programme. ${goTo('/brand/dashboard', 'view_dashboard_menu', 'Look at the day')}`,
  ],
  [
    'affiliate_relationship',
    `<b>${name}</b> brought the first order. ${goTo('/brand/reports/performance', 'view_reports_menu', 'See the report')}`,
  ],
  ['campaign_updates', `<b>${name}</b> sent the draft for "Twelve tables in December".`],
  ['financial_operations', 'Your refill of $500.00 has arrived.'],
  ['payment_reminder', 'Your balance covers about four days. Refill it so that partners go on being paid.'],
  ['financial_operations', 'The payment with the card ending in 4242 failed.', 'STRIPE_AUTO_PAID_ERROR'],
  ['financial_operations_suspended', 'Payments are suspended until the open bill is paid.'],
]

const toPartners = (name: string, amazonName: string): Wording[] => [
  [
    'affiliate_relationship',
    `${name} approved your application. ${goTo('/partner/dashboard', '', 'To your dashboard')}`,
  ],
  ['auto_reply', ''],
  [
    'commission_change',
    `${amazonName} changed its commission from the first day of next month. Orders that come in before then keep the rate they were made at, and links that you have already placed go on working as they are.`,
  ],
  ['payment', 'Your payment is on its way.'],
]

export const ownerOf = (call: MemberCall) =>
  'brand' in call ? `brand ${call.brand.id}` : `partner ${call.me.uid}`

/** Two accounts with long lists; the others have a few, and the newest partner none. */
const notices = records('notices', (world, random): Notice[] => {
  // Only brands with products, as these are named in the notices of a changed commission.
  const amazonBrands = amazonBrandsOf(world, 18224).filter(
    ({ id }) => productsOf(world, { brand: id }).length,
  )
  // Senders must own at least one channel.
  const owners = new Set(world.get(channels).map(({ uid }) => uid))
  const senders = world.get(partners).filter(({ uid }) => owners.has(uid))
  // The keys are owners and the values how many notices each gets. An account that is not listed
  // starts with none.
  const amounts = { 'brand 11842': 200, 'brand 11843': 8, 'partner 18224': 200, 'partner 51176': 6 }
  return Object.entries(amounts).flatMap(([owner, amount]) =>
    Array.from({ length: amount }, (_, nth) => {
      const isBrand = owner.startsWith('brand')
      const { name, uid, kind } = random.pick(senders)
      const brand = random.pick(world.get(brands))
      // Goes round the Amazon brands in turn. If there are none, the remainder is NaN, the lookup
      // gives undefined, and the random brand steps in.
      const onAmazon = amazonBrands[nth % amazonBrands.length] ?? brand
      const [notice_type, content, msg_type = ''] = random.pick(
        isBrand ? toBrands(name) : toPartners(brand.sitename, onAmazon.sitename),
      )
      // Three notices are from today and five from yesterday; after that, place 8 lies 2 days back
      // and place 199 lies 50.
      const days = nth < 3 ? 0 : nth < 8 ? 1 : Math.ceil(nth / 4)
      // Today's hours count back from the one before now: at 14 o'clock they are 13, 12 and 11,
      // and never below 0. Older days use 17 down to 9.
      const hour = days ? 17 - (nth % 9) : Math.max(0, new Date().getHours() - 1 - nth)
      // The first twelve are unread, then every place that nine divides, such as 18 and 27, so
      // long lists mix both kinds. Minutes run from 10 to 59 and thus need no padding.
      return {
        id: world.newId(),
        owner,
        notice_type,
        msg_type,
        is_read: nth < 12 || nth % 9 === 0 ? '0' : '1',
        created_time: daysAgo(days, `${hour}:${10 + (nth % 50)}`).format('YYYY-MM-DD HH:mm'),
        content,
        avatar: '',
        uid,
        atype: kind === 'publisher' ? '1' : '2',
        extend_data: notice_type === 'commission_change' ? { m_ids: [onAmazon.m_id] } : {},
      }
    }),
  )
})

export const noticesOf = (call: MemberCall) =>
  call.world.get(notices).filter(({ owner }) => owner === ownerOf(call))

export const unreadNotices = (call: MemberCall) =>
  noticesOf(call).filter(({ is_read }) => is_read === '0').length

/** Tells a brand of what a partner did in one of its campaigns. */
export function noticeToBrand({ world, partner }: PartnerCall, brand: number, content: string) {
  // Goes to the front, so that the newest comes first, and starts unread. The acting partner gives
  // `uid` and `atype`.
  world.get(notices).unshift({
    ...{ id: world.newId(), owner: `brand ${brand}`, notice_type: 'campaign_updates', msg_type: '', content },
    ...{ is_read: '0', created_time: dayjs().format('YYYY-MM-DD HH:mm'), avatar: '', extend_data: {} },
    ...{ uid: partner.uid, atype: partner.kind === 'publisher' ? '1' : '2' },
  })
}

/*
 * Serves the bills, prepayments and sales report that are read inside WeChat. Requests carry a
 * WeChat token rather than a brand session: wechat_user_binding ties that token to a user, and the
 * other wechat_api calls go through bound to get the user and brand. Both lists then pass through
 * listed, which cuts out the page and formats it.
 */
import type { WechatBills, WechatReport } from '@/auth/wechat/wechat.api'
import type { Scope } from '@/core/session/rights'
import {
  actions,
  brandUsers,
  brands,
  channels,
  convert,
  dayOf,
  moneyText,
  now,
  open,
  ordersOf,
  page,
  refuse,
  scopesOf,
  sum,
  sumBy,
  toCents,
  type Call,
  type Order,
} from '~sandbox/core'
import { wechatTokens } from '~sandbox/world/auth/wechat.records'
import { groupBills, isCredit } from '~sandbox/world/billing/bills.records'
import { inOwnCurrency } from '~sandbox/world/billing/paymentTypes'
import { prepayments } from '~sandbox/world/billing/prepayments.records'
import { redirect } from './checkout'

const visitor = ({ world, token }: Call) =>
  world.get(wechatTokens).get(token.replace('Bearer ', '')) ?? refuse(70014, '微信授权失效')

/** The bound user, acting for the group's main brand. */
function bound(call: Call, scope: Scope) {
  // Goes from token to user to right to brand, and each failing step has its own refusal number. A
  // main user passes without the scope, and a brand still marked isNew counts as none to look at.
  const { uname } = visitor(call)
  const me = call.world.get(brandUsers).find((user) => user.uname === uname) ?? refuse(70010, '未绑定账号')
  if (!me.is_main && !scopesOf(me, me.brands[0]!).includes(scope)) refuse(70011, '该账号无权限')
  const brand =
    call.world.get(brands).find(({ id, isNew }) => id === me.brands[0] && !isNew) ??
    refuse(70012, '暂无可查询的品牌')
  return { ...call, me, brand }
}

function listed<Row extends { brand: number; amount: number; time: number }>(
  call: ReturnType<typeof bound>,
  rows: Row[],
  more?: (row: Row) => object,
) {
  // Only the rows of the asked page are formatted. Each row's brand must exist in the world, as
  // its m_id is read without a check.
  const { data, total_size } = page(rows, call.input)
  const list = data.map((row) => ({
    created_time_str: dayOf(call.brand, row.time),
    m_id: call.world.get(brands).find(({ id }) => id === row.brand)!.m_id,
    amount: moneyText(inOwnCurrency(call, row), 'MIX'),
    ...more?.(row),
  }))
  return { list, total_size }
}

const words: Record<string, string> = {
  ...{ paid: '已付款', unpaid: '未付款', void: '作废' },
  ...{
    balance: '余额',
    stripe: '银行卡',
    paypal: 'PayPal',
    stripe_alipay: '支付宝',
    shopify: 'Shopify',
    transfer: '转账',
  },
}

/**
 * Counts order lines, not pieces or money: a sku on three lines scores 3. With fewer than five
 * skus the list is shorter, and without orders it is empty.
 */
function topFive(orders: Order[]) {
  const lines = orders.flatMap((order) => order.lines)
  return [...sumBy(lines, 'sku', () => 1)]
    .sort(([, one], [, other]) => other - one)
    .slice(0, 5)
    .map(([sku_id, order_num]) => ({
      sku_id,
      order_num,
      name: lines.find(({ sku }) => sku === sku_id)!.name,
    }))
}

export default actions({
  'wechat/revoke': open(({ world }) => {
    world.get(wechatTokens).clear()
    return redirect('/brand/mobile/bill')
  }),

  'wechat_api/wechat_user_binding': open((call) => {
    const { world, input } = call
    const who = visitor(call)
    const user = world
      .get(brandUsers)
      .find(({ uname, password }) => uname === input.text('uname') && password === input.text('password'))
    // The name is written into the stored token record, where bound reads it later. A wrong
    // password refuses before the assignment, so an earlier binding stays.
    who.uname = user?.uname ?? refuse(1, '账号或密码错误')
  }),

  'wechat_api/payment_list': open<WechatBills>((asked) => {
    const call = bound(asked, 'view_payments_menu')
    // Copies each bill before turning its sign, so the stored amount stays positive. A charge of
    // 80 is listed as -80.
    const bills = groupBills(call.world, call.me.brands).map((bill) => ({
      ...bill,
      amount: isCredit(bill) ? bill.amount : -bill.amount,
    }))
    return listed(call, bills, (bill) => ({
      paid_type_str: words[bill.paid_type],
      paid_status_str: words[bill.paid_status],
    }))
  }),

  'wechat_api/prepayment_list': open<WechatBills>((asked) => {
    const call = bound(asked, 'view_payments_menu')
    return listed(
      call,
      call.world.get(prepayments).filter(({ brand }) => call.me.brands.includes(brand)),
    )
  }),

  'wechat_api/report_info': open<WechatReport>((asked) => {
    const { world, brand, input } = bound(asked, 'view_reports_menu')
    // The report stops at yesterday in the brand's days. On 10 April, last(7) starts at 3 April
    // and covers the seven days up to the 9th.
    const back = (days: number) => dayOf(brand, now() - days * 86_400)
    const all = ordersOf(world, { brand: brand.id, to: back(1) })
    const orders = all.filter(({ channel }) => input.allows('medium_id', channel))
    const last = (days: number) => {
      const from = back(days)
      return orders.filter(({ day }) => day >= from)
    }
    const sales = (some: Order[]) => moneyText(toCents(convert(sum(some, 'amount'), brand.currency)), 'MIX')
    // Taken from all orders, not the filtered ones, so choosing one channel doesn't drop the
    // others from site_list.
    const selling = new Set(all.map(({ channel }) => channel))
    return {
      site_list: world
        .get(channels)
        .flatMap(({ id, title }) => (selling.has(id) ? { id, medium_id: id, uname: title } : [])),
      total_amount: sales(orders),
      yesterday_amount: sales(last(1)),
      yesterday_order_num: last(1).length,
      week_amount: sales(last(7)),
      week_order_num: last(7).length,
      top_five_list: topFive(last(30)),
    }
  }),
})

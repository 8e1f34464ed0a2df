/*
 * Describes the order actions: reporting a new order, voiding it, making it effective and paying a
 * bonus. The field lists build on each other: the sku fields are nested in the order fields, and
 * the void and effective actions reuse the first order field. The sample order is likewise
 * combined with skus or with an amount to form two requests.
 */
import { t } from '../texts'
import { type BrandApiAction, field, required, success } from './action'

/**
 * Describes one entry of `skus` and is attached to that field as its children.
 */
const skuFields = [
  required('id', 'product sku id', 'B07K1WWBJK', 'string'),
  field('name', 'product name', 'Apple Pencil (2nd Generation)', 'string'),
  required('amount', 'acturl sku amount', '11.15', 'double'),
  field('quantity', 'quantity of products', 1, 'int'),
  field('remark', 'any message', '', 'string'),
]

/**
 * order_number must stay first, because byOrderNumber takes its field by position with slice(0,
 * 1). The `skus` entry has no example of its own and gets `children` through a spread, so its
 * content is described by skuFields.
 */
const orderFields = [
  required('order_number', 'Your unique order number', '201000000001', 'string'),
  field('qxtid', 'Quillanderix click track code', 'x_xxxxx', 'string'),
  field('is_new_customer', 'is new customer in brand', false, 'bool'),
  field('uid', 'user identity in brand', '453215', 'string'),
  required('currency', 'order currency ', 'USD', 'string'),
  required('trans_time', 'order trans time', 'Thu, 20 Jan 2022 05:27:30 GMT', 'string'),
  field('amount', 'actual order amount', '111.55', 'double'),
  field('quantity', 'quantity of products', 1, 'int'),
  field('remark', 'any message', '', 'string'),
  field(
    'couponcode',
    'The couponcode parameter receives a comma-delimited list of the coupon, promo, and/or discount codes used in the order.',
    'ZVKD234,ZVKA111',
    'string',
  ),
  {
    ...field(
      'skus',
      'sku list <required when your order has sku or else please input amount>',
      undefined,
      'array',
    ),
    children: skuFields,
  },
]

/**
 * Used by the sample order and by the order/bonus request, both through the shorthand property, so
 * the name has to match the posted field.
 */
const trans_time = 'Thu, 20 Jan 2022 05:27:30 GMT'
const order = {
  order_number: 'RMD17ea9a09be7c4bd4101aa3d21df80b47',
  currency: 'CNY',
  trans_time,
  qxtid: 'ldc_xdw3',
}
/**
 * The second entry leaves out quantity to show that it is optional; id and amount are the required
 * ones.
 */
const skus = [
  { id: '1df80b47', name: 'Mi book', amount: 2776, quantity: 12 },
  { id: 'RMD17ea9', name: 'Apple Pencil', amount: 2712 },
]

/**
 * Everything that order/void and order/effective share. Both entries spread it and so hold the
 * same arrays: changing one in place would change the other action too.
 */
const byOrderNumber = {
  post: orderFields.slice(0, 1),
  request: [{ order_number: 'RMD1a04ccbedbe2cde84d20cceb5f22c234' }],
  response: [success('')],
}

/**
 * order/new shows the two ways to state a value: the first request lists skus and has no order
 * amount, the second has no skus and gives amount 2776 with quantity 2.
 */
export const transactionActions = (): BrandApiAction[] => [
  {
    action: 'order/new',
    title: t('TOOLS_API_KEY7'),
    post: orderFields,
    request: [
      { ...order, skus },
      { ...order, amount: 2776, quantity: 2 },
    ],
    response: [success('210120052732256X22')],
  },
  { action: 'order/void', title: t('TOOLS_API_KEY8'), ...byOrderNumber },
  { action: 'order/effective', title: t('TOOLS_API_KEY9'), ...byOrderNumber },
  {
    action: 'order/bonus',
    title: t('TOOLS_API_KEY10'),
    post: [
      required('medium_id', 'publisher identity', 'LDC000123', 'string'),
      required('currency', 'order currency ', 'USD', 'string'),
      required('trans_time', 'order trans time', 'Thu, 20 Jan 2022 05:27:30 GMT', 'string'),
      required('commission', 'commission for publisher', '11.15', 'double'),
      field('remark', 'any message', '', 'string'),
    ],
    request: [{ medium_id: 'LDC0012346', currency: 'CNY', trans_time, commission: 416.4 }],
    response: [success('210120052732256X22')],
  },
]

/*
 * Holds the rows and the sample of an order and of the channel that brought it, for the
 * transaction, settlement and click pages. Each sample has the same keys as its rows, so a field
 * added to one belongs in the other.
 */
import { brandRows, sampleBrand } from './common'

export const channelRows = {
  medium_id: 'ID of your channel',
  uid: 'Your own tag, as it stood in the link',
}
export const sampleChannel = { medium_id: 'QX00040837', uid: 'newsletter' }

export const orderRows = () => ({
  ...brandRows(),
  order_id: "The brand's order number",
  order_time: 'Time of the order, in Unix seconds',
  sku: "The product's SKU or ASIN",
  quantity: 'Number of items',
  sale_amount: 'Amount of the sale',
  sale_comm: 'Your commission',
  currency: 'Currency of the amounts',
  status: 'Pending, Approved or Rejected',
  ...channelRows,
})

/**
 * The commission of 5.14 is also the first amount in the payment detail sample.
 */
export const sampleOrder = {
  ...sampleBrand,
  order_id: 'NL-100482',
  order_time: '1657873800',
  sku: 'NL-2041',
  quantity: '1',
  sale_amount: '64.25',
  sale_comm: '5.14',
  currency: 'USD',
  status: 'Approved',
  ...sampleChannel,
}

/*
 * Names the samples for four report pages, each with a second user; the start date of
 * `performance` is worked out as 29 days before today.
 */
import dayjs from 'dayjs'
import type { Samples } from '../../support/samples'

const bothKinds = [{}, { user: 'ben' }]

export const partner: Samples = {
  performance: [{ query: { startdate: dayjs().subtract(29, 'day').format('YYYY-MM-DD') } }, { user: 'ben' }],
  amazon_reports: bothKinds,
  walmart_reports: bothKinds,
  amazon_product_link: bothKinds,
}

/*
 * Describes the call that lists coupons and deals, with the brand, the period and a tracking link
 * for each. It names its own layout and history instead of spreading a shared record.
 */
import { docPage } from '../docPage'
import { t } from '../texts'
import {
  brandIdRow,
  brandRows,
  commonCodes,
  listExample,
  methods,
  pageRows,
  sampleBrand,
  trackingUrl,
  typeRow,
} from './common'

/**
 * The text of `token` points to a table above it, so it makes sense only in a layout that draws
 * one. The sample shows a coupon; by the row's description a deal would have an empty coupon_code.
 */
export default docPage(() => ({
  layout: 'coupon',
  updates: ['<p>V1.0 --- Coupons and deals of the brands that you have joined</p>'],
  path: '/api.php?mod=coupon&op=get_coupon',
  methods,
  required: { token: 'The coupon token of one of your channels, from the table above' },
  optional: { ...typeRow(), ...brandIdRow(), ...pageRows('Coupons per page') },
  returned: {
    ...brandRows(),
    title: "The coupon's name",
    coupon_code: 'The code that shoppers enter; empty for a deal',
    description: 'What it gives, and on which terms',
    start_date: 'First day on which it is valid',
    end_date: 'Last day on which it is valid',
    tracking_url: t('YOUR_CAMPAIGN_TRACKING_LINK'),
  },
  codes: commonCodes,
  example: listExample([
    {
      ...sampleBrand,
      title: 'Autumn sale',
      coupon_code: 'AUTUMN15',
      description: '15% off orders over $50',
      start_date: '2022-09-01',
      end_date: '2022-09-30',
      tracking_url: trackingUrl('https://northloom.example/sale'),
    },
  ]),
}))

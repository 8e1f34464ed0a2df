/*
 * Describes the call that turns ASINs into tracking links.
 */
import { docPage } from '../docPage'
import { t } from '../texts'
import { brandRows, commonCodes, datafeedDoc, listExample, sampleBrand, trackingUrl, typeRow } from './common'

/**
 * The shared record comes first, so that the fields below win. `optional` replaces the shared one
 * whole instead of merging with it, which is why typeRow is spread again beside uid.
 */
export default docPage(() => ({
  ...datafeedDoc(),
  path: '/api.php?mod=datafeed&op=get_amazon_link',
  required: { asins: 'ASINs, joined by commas', country_code: 'Country of the Amazon store, such as US' },
  optional: { ...typeRow(), uid: 'Your own tag, which comes back with each transaction' },
  returned: {
    ...brandRows(),
    asin: "The product's ASIN",
    country_code: 'Country of the Amazon store',
    link: t('YOUR_CAMPAIGN_TRACKING_LINK'),
  },
  codes: commonCodes,
  example: listExample([
    {
      ...sampleBrand,
      asin: 'B0D66RC2LN',
      country_code: 'US',
      link: trackingUrl('https://www.amazon.com/dp/B0D66RC2LN'),
    },
  ]),
}))

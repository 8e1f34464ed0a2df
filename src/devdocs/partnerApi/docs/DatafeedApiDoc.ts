/*
 * Describes the call that lists products of the datafeed, by brand or by words of the name.
 * Layout, history and methods come from the shared datafeed record, while the rows and the sample
 * are put together here. There are no required rows.
 */
import { docPage } from '../docPage'
import { t } from '../texts'
import {
  brandIdRow,
  brandRows,
  commonCodes,
  datafeedDoc,
  listExample,
  pageRows,
  sampleBrand,
  trackingUrl,
  typeRow,
} from './common'

/**
 * Serves three times in the sample: as the product's page, with .jpg added as its picture, and
 * encoded inside the tracking link.
 */
const url = 'https://northloom.example/wool-throw'

export default docPage(() => ({
  ...datafeedDoc(),
  path: '/api.php?mod=datafeed&op=list',
  optional: {
    ...typeRow(),
    ...brandIdRow(),
    keywords: "Words of the product's name",
    ...pageRows('Products per page'),
  },
  returned: {
    ...brandRows(),
    sku: "The product's SKU",
    name: "The product's name",
    category: "The product's category",
    image: "Address of the product's picture",
    url: "The product's page",
    price: 'Current price',
    old_price: 'Price before the discount',
    currency: 'Currency of the prices',
    availability: 'Whether it is in stock',
    tracking_url: t('YOUR_CAMPAIGN_TRACKING_LINK'),
  },
  codes: commonCodes,
  example: listExample([
    {
      ...sampleBrand,
      sku: 'NL-2041',
      name: 'Wool throw',
      category: 'Home',
      image: `${url}.jpg`,
      url,
      price: '64.00',
      old_price: '80.00',
      currency: 'USD',
      availability: 'In Stock',
      tracking_url: trackingUrl(url),
    },
  ]),
}))

/*
 * Describes the datafeed actions: reading the feed's info, changing its fetch settings and adding
 * or updating a product. Two field lists at the top serve both as the documented fields and,
 * through examplesOf(), as the source of sample bodies, so one edit reaches both places. Titles
 * are looked up with t() when datafeedActions() is called.
 */
import { t } from '../texts'
import { type BrandApiAction, examplesOf, field, required, success } from './action'

const feedUrl = 'https://shop.example/datafeed.xml'

/**
 * Used twice by datafeed/get_info: as the description of the returned fields and as the input for
 * its sample response. An example changed here therefore changes the response shown as well.
 */
const infoFields = [
  field('last_updated', 'Producst Last Updated', '1653546984', 'number'),
  field('last_uploaded_time', 'Files Last Uploaded Time', '1653466305', 'number'),
  field('max_upload_num_per_month', 'Max Upload Num Per Month', '10', 'number'),
  field('num_products', 'Num Products', '9', 'number'),
  field('fetch_url', 'Fetch Url', feedUrl, 'string'),
  field('fetch_period', "Fetch Period, one of 'NEVER', 'DAILY', 'WEEKLY', 'MONTH'", 'DAILY', 'string'),
  field('last_fetch_time', 'Last Fetch Time', '1653552418', 'number'),
  field('last_fetch_status', 'Last Fetch Status', 'XML parse error', 'string'),
  field('updated_time', 'Info Updated Time', '1653882623', 'number'),
  field('parsing_files_num', 'Parsing Files Num', 0, 'number'),
  field('uploaded_this_month', 'Uploaded This Month', 8, 'number'),
]

/**
 * Serves datafeed/update_product as its posted fields and as the base of its sample request. A
 * field added here needs an example that also makes sense inside that request.
 */
const productFields = [
  required('name', 'Product Name', 'Product Name', 'string'),
  field('description', 'Product Description', 'Product Description', 'string'),
  required('url', 'Product Url', 'https://shop.example/wool-throw', 'string'),
  required('image', 'Product Image', 'https://shop.example/wool-throw.jpg', 'string'),
  required('sku', 'Product SKU, unique', 'SKU', 'string'),
  field('category', 'Product Category', 'Category', 'string'),
  required('price', 'Product Price', '100', 'number'),
  required('currency', 'Product Currency Code, ISO 4217', 'USD', 'string'),
  field('old_price', 'Product Old Price', '100', 'number'),
  field('brand', 'Product Brand', 'Brand', 'string'),
  field('gtin', 'The global trade identification number for your product', '9783161484100', 'string'),
  field('mpn', 'The manufacturer part number for your product', 'CR2032', 'string'),
  field('availability', 'Product Availability', 'In Stock', 'string'),
  field('custom1', 'Product Custom1', 'Custom1', 'string'),
  field('custom2', 'Product Custom2', 'Custom2', 'string'),
  field('custom3', 'Product Custom3', 'Custom3', 'string'),
]

/**
 * In the update_product request, price and old_price come after the spread because later keys win:
 * the field examples hold the text '100', and the request is to show the number 100. Put before
 * the spread, they would be overwritten by whatever examplesOf() returns under those names.
 */
export const datafeedActions = (): BrandApiAction[] => [
  {
    action: 'datafeed/get_info',
    title: t('TOOLS_API_KEY17'),
    post: [],
    request: [{}],
    resp_items: infoFields,
    response: [success(examplesOf(infoFields))],
  },
  {
    action: 'datafeed/update_setting',
    title: t('TOOLS_API_KEY18'),
    post: [
      required('fetch_period', "Fetch Period, one of 'NEVER', 'DAILY', 'WEEKLY', 'MONTH'", 'DAILY', 'string'),
      required('fetch_url', 'Fetch Url', feedUrl, 'string'),
    ],
    request: [{}],
    response: [success(null)],
  },
  {
    action: 'datafeed/update_product',
    title: t('TOOLS_API_KEY19'),
    post: productFields,
    request: [{ ...examplesOf(productFields), price: 100, old_price: 100 }],
    resp_items: [field('', 'Return a message of added or updated', 'Added', 'string')],
    response: [success('Added')],
  },
]

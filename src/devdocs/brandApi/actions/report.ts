/*
 * Describes the report actions for clicks, orders, transactions and attribution figures. The
 * records in the responses come from ./reportSamples, and this code adds the fields, the requests
 * and the wrapping around those records. The actions page in different ways: clicks_list by
 * `first` and a pageInfo object, order_list by page number, and the last two by a cursor that each
 * response hands to the next request. Descriptions with several lines are built by joining an
 * array with line breaks, so each array item is one line of the text.
 */
import { t } from '../texts'
import { type BrandApiAction, field, required, success } from './action'
import { attribution, click, order, transaction } from './reportSamples'

/**
 * Builds the paging hint for an action that uses a cursor. The argument is inserted four times
 * exactly as given, so the caller supplies the quote marks along with the name: transaction_list
 * passes curly quotes and amazon_attribution_report straight ones. The last sentence has the word
 * cursor written out, so another parameter name would not reach it.
 */
const pagingTip = (cursor: string) =>
  `All of our paginated endpoints use cursor-based pagination and accept a parameter named ${cursor}. The first call to the endpoint can omit ${cursor}. Every call to an endpoint will return ${cursor} in its JSON response which should be passed as the value for ${cursor} in the next call. If there are no more items to paginate through cursor will be returned as null.`

/**
 * Wraps the data of order_list, transaction_list and amazon_attribution_report in a body with code
 * 0 and msg 'success'. The two click actions use success() from ./action instead. Totals and
 * cursors are not worked out here, so the caller must pass figures that fit the list, such as
 * count 1 for a list of one transaction.
 */
const listed = (data: object) => ({ code: 0, msg: 'success', data })

/**
 * The two cursor samples show both ends of paging. transaction_list returns cursor null, which by
 * its tip means that no items are left; the attribution report returns a text cursor to pass on in
 * the next call. That report repeats one record so that its list matches both count 2 and limit 2.
 * Its resp_items explain how to add up: two ASIN rows for the same link and date that each show 15
 * clicks mean 15 clicks, not 30, while their dpv values of 2 and 2 do add up to 4.
 */
export const reportActions = (): BrandApiAction[] => [
  {
    action: 'report/clicks_list',
    title: t('TOOLS_API_KEY11'),
    post: [
      field('start_time', 'start timestamp', '1650351153', 'int'),
      field('end_time', 'end timestamp', '1670351153', 'int'),
      field('first', 'first', '0', 'int'),
      field('page_size', 'page size from 20 to 100', '', 'int'),
      field('publisher_id', 'Publisher id', '', 'string'),
      field('channel_id', 'Channel id', '', 'string'),
    ],
    request: [{ first: 720078 }],
    response: [
      success({ pageInfo: { hasNextPage: true, endCursor: '720131', startCursor: '720107' }, list: [click] }),
    ],
  },
  {
    action: 'report/clicks_detail',
    title: t('TOOLS_API_KEY12'),
    post: [
      field('id', 'transfer id (one of id and qxtid is required)', '720078', 'int'),
      field('qxtid', 'tracking flag from landing url (one of id and qxtid is required)', 'qx_xxxx', 'int'),
    ],
    request: [{ id: 720112 }],
    response: [success(click)],
  },
  {
    action: 'report/order_list',
    title: t('TOOLS_API_KEY13'),
    post: [
      field('start_time', 'transaction timestamp', '1650351153', 'int'),
      field('end_time', 'transaction timestamp', '1670351153', 'int'),
      field('page_number', 'page number ', '1', 'int'),
      field('page_size', 'page size from 20 to 100', '20', 'int'),
      field('sort_dir', 'enum(desc, asc), default is desc', 'desc', 'enum'),
      field('sort_col', 'enum(transid, commission, amount), default is transid', 'transid', 'enum'),
      field('status', 'enum(new, void, effective)', '', 'enum'),
      field(
        'type',
        'enum(trans, manual_trans, bonus, campaign_proposal_pay, campaign_bonus, campaign_proposal_bonus)',
        '',
        'enum',
      ),
      field('publisher_id', 'Publisher id', '', 'string'),
      field('channel_id', 'Channel id', '', 'string'),
    ],
    request: [{ status: 'effective' }],
    response: [listed({ total: '1', list: [order] })],
  },
  {
    action: 'report/transaction_list',
    title: t('TOOLS_API_KEY13_1'),
    post: [
      field(
        'limit',
        [
          'The amount of data per page returned',
          '- Maximum number of orders returned per page',
          '- Default value: 100',
          '- Maximum value: 200',
        ].join('\n'),
        '100',
        'int',
      ),
      { ...required('cursor', 'Cursor for pagination', '1', 'string'), tip: pagingTip('“cursor”') },
      field(
        'start_date',
        [
          'Order creation date, start date of the query',
          '1. The start date must be less than or equal to the end date.',
          "2. The dates will be converted into timestamps based on the merchant's set time zone for the query.",
          '3. If no start and end dates are provided, all data will be returned by default.',
          '4. If only the start date is provided and the end date is not, all data after the start date will be returned.',
          '5. If only the end date is provided and the start date is not, all data before the end date will be returned.',
        ].join('\n'),
        '20241101',
        'string',
      ),
      field('end_date', 'Order creation date, end date of the query', '20241101', 'string'),
      field('order_status', 'Order status', 'new, void, mixed, locked, paid', 'string'),
      field('sku_status', 'SKU/ASIN status', 'new, void, locked, paid', 'string'),
      field(
        'transaction_type',
        'Transaction type',
        'bonus, manually_added, normal, campaign_bonus, campaign_payment, performance_bonus',
        'string',
      ),
      field(
        'amazon_country',
        'The country code of the Amazon store',
        'US, UK, CA, MX, IT, DE, ES, FR, NL',
        'string',
      ),
      field('amazon_brand', 'The brand name of the product on Amazon', '', 'string'),
      field('order_id', 'Order ID', '', 'string'),
      field('sku', 'SKU/ASIN', '', 'string'),
      field('publisher_id', 'Publisher ID', '', 'string'),
      field('group_id', 'The group ID you assigned to the publishers or influencers', '323', 'string'),
    ],
    request: [
      {
        limit: 10,
        cursor: null,
        start_date: '20241001',
        end_date: '20241201',
        order_status: 'locked',
        sku_status: 'locked',
        transaction_type: 'normal',
        amazon_country: 'US,UK',
        amazon_brand: 'LEGO',
        order_id: 'C1TZX-95VVFA5R95',
        sku: 'B0CJM2W42K',
        publisher_id: '180716',
        group_id: '9',
      },
    ],
    response: [listed({ list: [transaction], count: 1, cursor: null })],
  },
  {
    action: 'report/amazon_attribution_report',
    title: t('TOOLS_API_KEY13_2'),
    post: [
      field(
        'limit',
        [
          'The amount of data per page returned',
          '- Maximum number of records returned per page',
          '- Default value: 100',
          '- Maximum value: 200',
        ].join('\n'),
        '100',
        'int',
      ),
      { ...field('cursor', 'Cursor for pagination', '', 'string'), tip: pagingTip('"cursor"') },
      field(
        'start_date',
        [
          'Report start date',
          '1. The start date must be less than or equal to the end date.',
          '2. Format: YYYYMMDD.',
          '3. If no start and end dates are provided, all data will be returned by default.',
        ].join('\n'),
        '20260101',
        'string',
      ),
      field('end_date', 'Report end date, format: YYYYMMDD', '20260409', 'string'),
      field('publisher_uid', 'Publisher UID', '50075', 'int'),
      field(
        'country_code',
        'The country code of the Amazon store',
        'US, UK, CA, MX, IT, DE, ES, FR, NL',
        'string',
      ),
      field('asin', 'Amazon ASIN', 'B0D66RC2LN', 'string'),
    ],
    request: [
      {
        limit: 2,
        cursor: '',
        start_date: '20260101',
        end_date: '20260409',
        publisher_uid: 50075,
        country_code: 'UK',
        asin: 'B0D66RC2LN',
      },
    ],
    response: [listed({ list: [attribution, attribution], count: 2, cursor: 'eyJpZCI6NTA0MTM3fQ==' })],
    resp_items: [
      field(
        'dpv',
        'Detail Page Views. Data is at the tracking link + date + ASIN level. Can be used directly.',
        '2',
        'int',
      ),
      field(
        'click',
        'Number of clicks on the promotion tracking link. Data is at the tracking link + date level. If aggregating, deduplicate by tracking link + date to avoid double counting.',
        '15',
        'int',
      ),
    ],
  },
]

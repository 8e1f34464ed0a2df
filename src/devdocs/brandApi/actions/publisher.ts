/*
 * Describes two publisher actions, one that lists publishers and one that changes their status.
 * The sample record stands apart from the field table that explains it, so the two have to be kept
 * equal by hand. Titles, tips and some labels go through t() when publisherActions() is called.
 */
import { t } from '../texts'
import { type BrandApiAction, field, required, success } from './action'

/**
 * The single record of the publisher_list response. The resp_items examples repeat its values as
 * JSON text, quotes included: publisher_id '40837' is written there as '"40837"'. A value changed
 * here must be changed there too. Ids are text in this record, whereas the sample request sends
 * them as numbers.
 */
const publisher = {
  publisher_id: '40837',
  publisher_name: 'Warm Homes',
  status: 'adopt',
  title: 's1',
  host: 'https://blog.example',
  word: ['2123', '2413213'],
  userid: '109271',
  medium_id: 'QX00040837',
  category: ['Food & Drink'],
  description: '',
  promotion_method: ['affiliate'],
  publisher_group_account: {
    publisher_group_account_id: '109271',
    publisher_group_account_name: 'Warm Media',
    description: '',
  },
}

/**
 * Tips are added by spreading the result of field() into a new object, since the calls to field()
 * carry just a name, a label, an example and a type. The nested publisher_group_account is
 * described with dotted names, one row for the object and one for each of its three members, while
 * the response holds a real nested object. The publisher/maintenance request sends site_ids alone,
 * because its label asks for one of userId and site_ids.
 */
export const publisherActions = (): BrandApiAction[] => [
  {
    action: 'publisher/publisher_list',
    title: t('TOOLS_API_KEY20'),
    post: [
      {
        ...field('publisher_group_account_id', t('TOOLS_API_KEY24'), 109271, 'int'),
        tip: t('TOOLS_API_KEY22'),
      },
      { ...field('publisher_id', t('TRANS_TH_CID'), 40837, 'int'), tip: t('TOOLS_API_KEY23') },
      field('status', 'Status', 'joined', 'string'),
      field('page', 'Page', 1, 'int'),
      field('page_size', 'Page Size', 20, 'int'),
    ],
    request: [
      { publisher_group_account_id: 109271, publisher_id: 40837, status: 'joined', page: 1, page_size: 20 },
    ],
    resp_items: [
      field('publisher_id', 'Publisher ID', '"40837"', 'string'),
      field('publisher_name', 'Publisher Name', '"Warm Homes"', 'string'),
      field('status', 'Status', '"adopt"', 'string'),
      field('title', 'Title', '"s1"', 'string'),
      field('host', 'Host', '"https://blog.example"', 'string'),
      field('word', 'Word', '["2123", "2413213"]', 'array'),
      field('userid', 'User ID', '"109271"', 'string'),
      field('medium_id', 'Medium ID', '"QX00040837"', 'string'),
      field('category', 'Category', '["Food & Drink"]', 'array'),
      field('description', 'Publisher Description', '""', 'string'),
      field('promotion_method', 'Promotion Method', '["affiliate"]', 'array'),
      field('publisher_group_account', 'Publisher Group Account', 'Object', 'object'),
      field(
        'publisher_group_account.publisher_group_account_id',
        'Publisher Group Account ID',
        '"109271"',
        'string',
      ),
      field(
        'publisher_group_account.publisher_group_account_name',
        'Publisher Group Account Name',
        '"Warm Media"',
        'string',
      ),
      field('publisher_group_account.description', 'Publisher Group Account Description', '""', 'string'),
    ],
    response: [{ code: 0, msg: 'success', data: [publisher] }],
  },
  {
    action: 'publisher/maintenance',
    title: t('TOOLS_API_KEY21'),
    post: [
      required('userId', 'User id (One of userId and site_ids is required)', '40828', 'string'),
      required('site_ids', 'Site ids (One of userId and site_ids is required)', '40828', 'string'),
      field('mail_id', 'Mail id', '40828', 'string'),
      field('auto_approve', 'Auto Approve', 1, 'int'),
      required('status', 'Status', 'adopt/unblock/terminated/refuse', 'string'),
    ],
    request: [{ site_ids: '40828', auto_approve: 1, status: 'adopt' }],
    response: [success(null)],
  },
]

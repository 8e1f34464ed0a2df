/*
 * Describes three actions for creatives (list, create and modify) as plain data: a title, the
 * fields to post, sample requests and sample responses. The sample link, images and stored record
 * are constants at the top, and the entries draw on them, so that a field's example and the sample
 * bodies agree. Nothing here sends a request. The entries are built inside a function, so t()
 * looks up the titles when creativeActions() is called and not while the module loads.
 */
import { t } from '../texts'
import { type BrandApiAction, field, required, success } from './action'

/**
 * Shared by the stored record, the field examples of all three actions and the create request, so
 * a change here shows in each of them. The modify request has its own link text.
 */
const link = 'https://shop.example/spring'
const url = 'https://shop.example/banner.png'
/**
 * The image as a stored creative returns it: sizes are text and the address is under `image_url`.
 * It is used twice for creative/list, as indented JSON in the field table and as objects inside
 * the sample record, which keeps the two equal.
 */
const storedImages = [
  { creative_id: '132505', image_url: url, width: '2880', height: '1800', alternate: '', size: '957112' },
]
/**
 * The image as creative/create takes it: sizes are numbers and the address is under `url`, so it
 * can't be swapped with storedImages. The create entry uses it both as a field example and in its
 * request.
 */
const images = [{ width: 225, height: 225, url, size: 10500 }]

/**
 * The one record in the creative/list response. Its id and times are text, while the create and
 * modify requests send times as numbers. The times are in order: updated_time is 20 after
 * created_time, and end_time is 2332800 after start_time, which is 27 days in seconds.
 */
const creative = {
  id: '132505',
  mid: 'quillanderix',
  start_time: '1680241332',
  end_time: '1682574132',
  title: 'test',
  privacy: 'PUBLIC',
  type: 'IMAGE',
  category: 'cate',
  link,
  created_time: '1679636639',
  updated_time: '1679636659',
  deleted_time: '0',
  is_deleted: '0',
  status: 'Active',
  images: storedImages,
}

/**
 * The samples follow the conditions in the field labels. The create request has type TEXT, so it
 * carries both link and content, and its privacy is PUBLIC, so site_ids may stay empty. The list
 * response fits its request: one record at page_size 28 makes total_size, total_page and
 * current_size all 1. For modify, `id` is the one field built with required(), and the request
 * sends it with the values to change. Keep these figures in step when a sample is edited.
 */
export const creativeActions = (): BrandApiAction[] => [
  {
    action: 'creative/list',
    title: t('TOOLS_API_KEY14'),
    post: [
      field('status', 'Status', 'Scheduled/Active/Expired', 'Array'),
      field('privacy', 'Permission', 'PUBLIC/PRIVATE', 'Array'),
      field('keyword', 'Keyword', 'test', 'string'),
      field('start_time', 'Start Time', '1680329964', 'string'),
      field('end_time', 'End Time', '1685600363', 'string'),
      required('type', 'Type', 'IMAGE/TEXT/COUPON', 'string'),
      field('page_num', 'Page Number', '1', 'string'),
      field('page_size', 'Page Size', '10', 'string'),
    ],
    request: [{ type: 'IMAGE', page_num: 1, page_size: 28 }],
    resp_items: [
      field('id', 'Id', '132505', 'string'),
      field('mid', 'mid', 'quillanderix', 'string'),
      field('mid', 'Merchant id', 'quillanderix', 'string'),
      field('start_time', 'Start Time', '1680329964', 'string'),
      field('end_time', 'End Time', '1685600363', 'string'),
      field('title', 'Title', 'test', 'string'),
      field('privacy', 'Privacy', 'PUBLIC', 'string'),
      field('type', 'Type', 'IMAGE', 'string'),
      field('link', 'Link', link, 'string'),
      field('category', 'Category', 'category', 'string'),
      field('created_time', 'Start Time', '1680329964', 'string'),
      field('updated_time', 'Updated Time', '1685600363', 'string'),
      field('deleted_time', 'Deleted Time', '0', 'string'),
      field('is_deleted', 'Is Deleted', '0', 'string'),
      field('status', 'Status', 'Active', 'string'),
      field('images', 'Images', JSON.stringify(storedImages, null, 2), 'Array'),
    ],
    response: [
      {
        data: { total_size: 1, total_page: 1, page_size: 28, page_num: 1, current_size: 1, data: [creative] },
        code: 0,
        message: 'ok',
      },
    ],
  },
  {
    action: 'creative/create',
    title: t('TOOLS_API_KEY15'),
    post: [
      field('type', 'Type', 'IMAGE/TEXT/COUPON', 'string'),
      field('link', 'Link (Required when type == TEXT)', link, 'string'),
      field('content', 'Content (Required when type == TEXT)', 'test', 'string'),
      field('images', 'Images (Required when type == IMAGE)', JSON.stringify(images, null, 2), 'Array'),
      field('alternate', 'Alternate Text', 'test', 'string'),
      field('category', 'Category', 'cate', 'string'),
      required('start_time', 'Start Time', '1680241332', 'string'),
      required('end_time', 'End Time', '1682574132', 'string'),
      field('privacy', 'Privacy', 'PUBLIC/PRIVATE', 'string'),
      field('site_ids', 'Site ids (Required when privacy == PRIVATE)', '[]', 'Array'),
      field('title', 'Title', 'test', 'string'),
      field('highligh', 'high light', '[]', 'Array'),
    ],
    request: [
      {
        title: 'bnane',
        category: 'cate',
        privacy: 'PUBLIC',
        site_ids: [],
        start_time: 1681282362,
        end_time: 1683874362,
        type: 'TEXT',
        images,
        link,
        highligh: [],
        preview: null,
        content: 'test',
      },
    ],
    response: [success([132508])],
  },
  {
    action: 'creative/modify',
    title: t('TOOLS_API_KEY16'),
    post: [
      field('alternate', 'Alternate Text', 'test', 'string'),
      field('category', 'Category', 'cate', 'string'),
      required('id', 'ID', '132505', 'string'),
      field('start_time', 'Start Time', '1680241332', 'string'),
      field('end_time', 'End Time', '1682574132', 'string'),
      field('privacy', 'Privacy', 'PUBLIC/PRIVATE', 'string'),
      field('type', 'Type', 'IMAGE/TEXT/COUPON', 'string'),
      field('link', 'Link (Required when type == TEXT)', link, 'string'),
      field('content', 'Content (Required when type == TEXT)', 'test', 'string'),
      field('title', 'Title', 'test', 'string'),
    ],
    request: [
      {
        id: '132505',
        title: 'test',
        alternate: 'qwe',
        category: 'cate',
        link: 'sads',
        privacy: 'PUBLIC',
        start_time: 1680241332,
        end_time: 1682574132,
      },
    ],
    response: [success(null)],
  },
]

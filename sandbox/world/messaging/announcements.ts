/*
 * Builds the list of 26 announcements from their titles alone: the place in the list decides id,
 * date, picture and pinning.
 */
import { day } from '~sandbox/core'

/**
 * Order matters, since ids and dates are counted from the place: the first title gets 9101 and the
 * last 9076, each a week older than the one before. A new title at the top therefore shifts the id
 * of every other.
 */
const titles = [
  'Payments pause over the New Year',
  'New: links for Walmart bundles',
  'Tax forms are due at the end of January',
  'Better search in the product feed',
  'Links of brands that left now lead to a page of your choice',
  ...Array.from({ length: 21 }, (_, nth) => `Brands that joined us, round ${21 - nth}`),
]

/** The platform's news for partners, newest first; the first is pinned. */
export const announcements = () =>
  titles.map((title, nth) => ({
    n_id: 9101 - nth,
    type: 1,
    title,
    isrecindex: nth ? 0 : 2,
    createymd: day(4 + nth * 7),
    pic: nth % 2 ? 'sandbox/files/banner-home.png' : '',
    content: `<p>Dear partners,</p><p><b>${title}.</b> There is nothing you need to do. If you have a question, <a href="/partner/tickets/submit">write to support</a>.</p>`,
  }))

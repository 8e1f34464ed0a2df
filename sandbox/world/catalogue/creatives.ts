/*
 * Sorts a programme's creatives into images, texts and coupons, one row for each piece.
 */
import type { Creatives } from '@/partner/catalogue/tabs/records'
import { creativesFor, wholeAddress, type PartnerCall } from '~sandbox/core'
import type { Entry } from './catalogue'

/** A programme's creatives as this partner gets them. */
export function creativesOf(call: PartnerCall, { brand, mine }: Entry): Required<Creatives> {
  // Only approved channels are passed on; those waiting or declined don't count.
  const approved = mine.flatMap(({ channel, status }) => (status === 'adopt' ? [channel] : []))
  // `head` holds what every row repeats, so that rows don't carry the creative's whole lists
  // along.
  const all = creativesFor(call.world, brand.id, approved).map((creative) => {
    const { id, title, category, link, start_time, end_time } = creative
    return { ...creative, head: { id, title, category, link, start_time, end_time } }
  })
  const whole = (path?: string) => wholeAddress(call, path)
  // A creative gives one image at most, its first, but all of its texts and coupons. Texts lose
  // their url marks and keep the words between them.
  return {
    IMAGE: all.flatMap(({ head, images }) =>
      images.slice(0, 1).map((one) => ({ ...head, ...one, image_url: whole(one.image_url) })),
    ),
    TEXT: all.flatMap(({ head, texts }) =>
      texts.map(({ text }) => ({ ...head, text: text.replace(/<\/?url>/g, '') })),
    ),
    COUPON: all.flatMap(({ head, coupons }) =>
      coupons.map((one) => ({
        ...head,
        ...one,
        image_url_1: whole(one.image_url_1),
        image_url_2: whole(one.image_url_2),
      })),
    ),
  }
}

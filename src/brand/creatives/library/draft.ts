/*
 * Carries a creative between the server's shape and the form's. draftOf fills a Draft from a
 * creative or with defaults, and copyOf builds on it; draftProblems checks the Draft, and fieldsOf
 * turns it into the request. Pictures must be stored before fieldsOf runs, because it takes their
 * url as given. What is checked and sent depends on the Purpose.
 */
import { inZone } from '@/core/dates'
import { required } from '@/shared/forms/problems'
import type { Creative, CreativeFields, ImageDescriptor, Privacy, Schedule } from './creatives.api'
import type { Kind } from './kinds'
import { previewOf } from './marks'
import type { Picture } from './pictures'
import { t } from './texts'

/** What the form of any kind holds. */
export interface Draft extends Partial<Schedule> {
  title: string
  category: string
  link: string
  privacy: Privacy
  site_ids: number[]
  amazon_shop_id: number | null
  asin?: string
  content: string
  highligh: number[]
  preview: string | null
  alternate: string
  coupon_code: string
  description: string
  restrictions: string
  keywords: string
  /** What is sent of pictures: the banners, or a coupon's two places. */
  pictures: (Picture | undefined)[]
}

export interface Purpose {
  kind: Kind
  /**
   * True for a copy, too, as that is created and not modified.
   */
  isNew: boolean
  isAmazon: boolean
}

export function couponPictures(creative?: Creative) {
  const coupon = creative?.coupons?.[0] ?? {}
  // The result has two places, and the index tells which picture it is: with only image_url_2 set
  // it is undefined, then that picture.
  return ([1, 2] as const).map((nth): Picture | undefined => {
    const url = coupon[`image_url_${nth}`]
    const measure = (name: 'width' | 'height' | 'size') => Number(coupon[`${name}_${nth}`] ?? 0)
    return url
      ? { src: url, url, width: measure('width'), height: measure('height'), size: measure('size') }
      : undefined
  })
}

/** The form of a creative, or an empty one. */
export function draftOf(creative?: Creative): Draft {
  const coupon = creative?.coupons?.[0]
  const content = creative?.texts?.[0]?.text ?? ''
  // Ids and times may come as text and are made numbers; an amazon_shop_id of 0 or none becomes
  // null. Without a creative the schedule runs from now for a month. The preview is worked out
  // from the content, as a Creative has no field for it.
  return {
    title: creative?.title ?? '',
    category: creative?.category ?? '',
    link: creative?.link ?? '',
    privacy: creative?.privacy ?? 'PUBLIC',
    site_ids: creative?.private_site_ids?.map(Number) ?? [],
    start_time: Number(creative?.start_time ?? inZone().unix()),
    end_time: Number(creative?.end_time ?? inZone().add(1, 'month').unix()),
    amazon_shop_id: Number(creative?.amazon_shop_id) || null,
    asin: creative?.asin || undefined,
    content,
    highligh: [],
    preview: creative ? previewOf(content) : null,
    alternate: creative?.images?.[0]?.alternate ?? '',
    coupon_code: coupon?.coupon_code ?? '',
    description: coupon?.description ?? '',
    restrictions: coupon?.restrictions ?? '',
    keywords: coupon?.keywords ?? '',
    pictures: [],
  }
}

/** A copy runs from now and names no store; that of a coupon is public and has its pictures. */
export function copyOf(creative: Creative): Draft {
  // A blank draft supplies the values that a copy must not inherit; spread after the creative's
  // own, they win.
  const { start_time, end_time, amazon_shop_id, asin, privacy, site_ids } = draftOf()
  return {
    ...draftOf(creative),
    ...{ start_time, end_time, amazon_shop_id, asin },
    ...(creative.type === 'COUPON' && { privacy, site_ids, pictures: couponPictures(creative) }),
  }
}

/**
 * The end must be later than the start: 100 to 100 is a problem, 100 to 101 is none. While either
 * is missing the two aren't compared.
 */
export const scheduleProblems = ({ start_time, end_time }: Partial<Schedule>) => ({
  start_time: required(start_time, t('CREATIVE_ALL_KEY18')),
  end_time:
    required(end_time, t('CREATIVE_ALL_KEY18')) ||
    (start_time !== undefined && start_time >= end_time! && t('CREATIVE_ALL_KEY19')),
})

/**
 * A rule that doesn't apply gives false. Store and banner are asked for only when the creative is
 * new.
 */
export const draftProblems = (draft: Draft, { kind, isNew, isAmazon }: Purpose) => ({
  amazon_shop_id:
    isNew && isAmazon && required(draft.amazon_shop_id, t('CREATIVE_AMAZON_SHOP_CANNOT_BE_EMPTY')),
  link: kind === 'TEXT' && !isAmazon && required(draft.link, t('CREATIVE_ALL_KEY15')),
  content: kind === 'TEXT' && required(draft.content, t('CREATIVE_ALL_KEY16')),
  pictures: kind === 'IMAGE' && isNew && required(draft.pictures, t('CREATIVE_PICTURE_MISSING')),
  title: kind === 'COUPON' && required(draft.title, t('CREATIVE_ALL_KEY21')),
  site_ids: draft.privacy === 'PRIVATE' && required(draft.site_ids, t('CREATIVE_ALL_KEY17')),
  ...scheduleProblems(draft),
})

function descriptor(picture?: Picture): ImageDescriptor | undefined {
  return picture && { width: picture.width, height: picture.height, url: picture.url!, size: picture.size }
}

/** What a sound draft sends, once its pictures are stored. */
export function fieldsOf(draft: Draft, { kind, isNew }: Purpose): CreativeFields {
  // Places are kept: an empty first place stays undefined, so a coupon's second picture still goes
  // out as image2.
  const images = Array.from(draft.pictures, descriptor)
  // A public creative sends an empty site_ids, even if the draft still holds some channels.
  const shared = {
    title: draft.title.trim(),
    category: isNew || kind === 'COUPON' ? draft.category : draft.category.trim(),
    link: draft.link.trim(),
    privacy: draft.privacy,
    site_ids: draft.privacy === 'PRIVATE' ? draft.site_ids : [],
    start_time: draft.start_time!,
    end_time: draft.end_time!,
  }
  if (kind === 'COUPON') {
    // An empty place is null for a new coupon but undefined for an edited one.
    const none = isNew ? null : undefined
    return {
      ...shared,
      coupon_code: draft.coupon_code.trim(),
      description: draft.description,
      restrictions: draft.restrictions.trim(),
      keywords: draft.keywords.trim(),
      image1: images[0] ?? none,
      image2: images[1] ?? none,
    }
  }
  // Sent empty, so that a product can be taken away.
  const target = { ...shared, amazon_shop_id: draft.amazon_shop_id ?? undefined, asin: draft.asin ?? '' }
  if (kind === 'TEXT') {
    const { highligh, preview } = draft
    return { ...target, content: draft.content.trim(), ...(isNew && { highligh, preview }) }
  }
  // A new creative may send several banners, an edit only the first.
  const pictures = isNew ? { images: images.filter((one) => one !== undefined) } : { image: images[0] }
  return { ...target, alternate: draft.alternate.trim(), ...pictures }
}

/*
 * Defines the kinds of creative a campaign can hold and the flat shape in which they are picked.
 * `pickOf` flattens a creative, and `savedPicks` builds on it for those already linked to a
 * campaign. The cover functions work on the resulting images and decide which one is flagged as
 * default.
 */
import type { Creative } from '@/brand/creatives'
import { type Id, isSet } from '@/core/session/records'
import type { CampaignCreativeEntry } from '../campaigns.api'

export const pickKinds = {
  text: { type: 'TEXT', heading: 'CAMP_CREATE_TEXT', title: 'MODAL_ADD_MEDIA_KEY1', pageSize: 9 },
  image: { type: 'IMAGE', heading: 'CAMP_CREATE_IMAGES', title: 'MODAL_ADD_MEDIA_KEY10', pageSize: 9 },
  video: { type: 'VIDEO', heading: 'CAMP_CREATE_VIDEOS', title: 'MODAL_ADD_MEDIA_KEY11', pageSize: 5 },
} as const
export type PickKind = keyof typeof pickKinds

/** `cid` and `creative_id` both name the creative; `id`, on a saved campaign, its link to that. */
export type CampaignCreativePick = Partial<
  Pick<Creative, 'title' | 'start_time' | 'end_time' | 'privacy' | 'link'>
> & {
  creative_id: Id
  cid: Id
  id?: Id
  text?: string
  imgUrl?: string
  isDefault?: 0 | 1
  videoUrl?: string
  duration?: Id
  width?: Id
  height?: Id
}
export type Picks = Record<PickKind, CampaignCreativePick[]>

export function pickOf(kind: PickKind, { id, title, texts, images, videos }: Creative): CampaignCreativePick {
  const ids = { creative_id: id, cid: id }
  // Just the first image or video counts, as does the first text below; without one, its fields
  // are undefined.
  const [image, video] = [images?.[0], videos?.[0]]
  if (kind === 'text') return { ...ids, title, text: texts?.[0]?.text }
  if (kind === 'image')
    return { ...ids, title, imgUrl: image?.image_url, width: image?.width, height: image?.height }
  return {
    ...ids,
    videoUrl: video?.url,
    duration: video?.duration,
    width: video?.width,
    height: video?.height,
  }
}

export const savedPicks = (kind: PickKind, entries: CampaignCreativeEntry[] = []) =>
  entries.map(({ id, creative_id, title, creative_obj }): CampaignCreativePick => {
    // The order of the spreads matters: `creative_id` replaces the creative's id before `pickOf`
    // runs, and the link's `id` is added after. Link 7 to creative 42 gives `id` 7 with
    // `creative_id` and `cid` 42. For images, the entry's title replaces the creative's.
    const { start_time, end_time, privacy, link, images } = creative_obj
    return {
      ...pickOf(kind, { ...creative_obj, id: creative_id }),
      id,
      ...(kind === 'text' && { start_time, end_time, privacy, link }),
      ...(kind === 'image' && { title, isDefault: isSet(images?.[0]?.is_default) ? 1 : 0 }),
    }
  })

/**
 * Gives undefined when no image is flagged, which sends `withCover` on to the first one. If two
 * are flagged, the earlier wins and `withCover` clears the other.
 */
export const coverAmong = (images: CampaignCreativePick[]) => images.find(({ isDefault }) => isDefault)

/** Without a choice the cover stays, or else is the first picture. */
export const withCover = (images: CampaignCreativePick[], cover = coverAmong(images) ?? images[0]) =>
  images.map((image): CampaignCreativePick => ({ ...image, isDefault: image.cid === cover?.cid ? 1 : 0 }))

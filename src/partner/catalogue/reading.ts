/*
 * Turns raw rows of the back end into the catalogue's records. Channels pass through toSites and
 * the fields common to all brands through toBrand; toListItem and toProgramme build on both, for
 * lists and for a single programme.
 */
import { type Flag, isSet } from '@/core/session/records'
import type {
  ApplyStatus,
  Brand,
  BrandListItem,
  BrandProgramRecord,
  ProgramInvitation,
  ProgramSiteEntry,
} from './records'

/**
 * The requests have several names for the same thing, and several forms of flags and lists.
 * From here on each has one.
 */
type Raw = Record<string, unknown>

/**
 * Keys are the server's own spellings and must match them exactly.
 */
const statuses: Record<string, ApplyStatus> = {
  adopt: 'approved',
  verifing: 'pending',
  refuse: 'declined',
  terminated: 'suspended',
}

const flag = (value: unknown) => isSet(value as Flag)
/**
 * Takes an array or a text with commas: "a, b,," gives ["a", "b"], and null gives an empty list.
 */
const texts = (value: unknown) =>
  (Array.isArray(value) ? value : String(value ?? '').split(','))
    .map((entry) => String(entry).trim())
    .filter(Boolean)

/**
 * No status means that the channel never applied, while a status missing from the table becomes
 * "other", so the two stay distinct.
 */
const toSite = ({ apply_status, verify_type, ...site }: Raw) =>
  ({
    ...site,
    status: apply_status ? (statuses[String(apply_status)] ?? 'other') : undefined,
    isInvited: verify_type === 'invite',
  }) as ProgramSiteEntry
export const toSites = (list: unknown) => ((list ?? []) as Raw[]).map(toSite)

/**
 * The raw fields are spread first so that the converted ones replace them. Only an explicit false
 * turns can_build_track_url off; an absent one counts as true. An absent shop_brand_type becomes
 * NaN, which equals no kind.
 */
const toBrand = (raw: Raw) =>
  ({
    ...raw,
    category: texts(raw.category).join(', '),
    support_regions: texts(raw.support_regions ?? raw.support_region),
    pricing_model: texts(raw.pricing_model),
    special_type: String(raw.special_type ?? '').toLowerCase(),
    is_follow: flag(raw.is_follow),
    is_tiktok: flag(raw.is_tiktok),
    is_amazon: flag(raw.is_amazon),
    shop_brand_type: Number(raw.shop_brand_type),
    can_build_track_url: raw.can_build_track_url !== false,
    tracking_code: { current: [], expired: [], ...(raw.tracking_code as object) },
  }) as unknown as Brand

export const toListItem = (raw: Raw): BrandListItem => ({
  ...toBrand(raw),
  channels: {
    all: toSites(raw.site_list),
    free: toSites(raw.site_no_relationship_list),
    approved: toSites(raw.site_approved_list),
    pending: toSites(raw.site_pending_list),
    declined: toSites(raw.site_declined_list),
    suspended: toSites(raw.site_suspended_list),
  },
  brand_list_type: texts(raw.brand_list_type),
  is_apply: flag(raw.is_apply),
  re_apply_tips: texts(raw.re_apply_tips),
  is_coupon_tracking: flag(raw.is_coupon_tracking),
  is_campaign: flag(raw.is_campaign),
  product_numbers: Number(raw.product_numbers) || 0,
})

/** A channel that may apply counts as one that never did, whatever came of it before. */
export function toProgramme(raw: Raw): BrandProgramRecord {
  // Ids are compared as strings because a Set tells 12 from "12".
  const free = new Set(toSites(raw.site_no_apply_list).map(({ id }) => String(id)))
  return {
    ...(toBrand(raw) as BrandProgramRecord),
    channels: toSites(raw.site_list).map((site) =>
      free.has(String(site.id)) ? { ...site, status: undefined } : site,
    ),
    invitation: ((raw.invitation ?? []) as Raw[]).map((one) => ({
      ...(one as unknown as ProgramInvitation),
      site_list: toSites(one.site_list),
    })),
  }
}

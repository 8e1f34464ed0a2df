/*
 * Gathers what the rest of the app may take from the catalogue, so that other features need not
 * know its folders. The components sit behind dynamic imports inside arrow functions, so naming
 * them here requests nothing yet. The functions and constants further down are exported
 * statically: whoever imports this module also loads the modules they come from. Importing one of
 * the components statically here would undo its separate loading, and the type exports cost
 * nothing at run time.
 */
import { lazy } from '@/core/lazy'

/** What other features use of the catalogue; each loads when it is first shown. */
export const ProgramDetailsDrawer = lazy(() => import('./tabs/ProgramDetailsDrawer.vue'))
export const BrandDialogs = lazy(() => import('./apply/BrandDialogs.vue'))
export const RestrictedTip = lazy(() => import('./card/RestrictedTip.vue'))
export const FollowButton = lazy(() => import('./card/FollowButton.vue'))
export const LinkForm = lazy(() => import('./links/LinkForm.vue'))
export const LinkModal = lazy(() => import('./links/LinkModal.vue'))
export const ApplyForm = lazy(() => import('./apply/ApplyForm.vue'))
export const CreativeCode = lazy(() => import('./tabs/CreativeCode.vue'))
export const SendMessage = lazy(() => import('./message/SendMessage.vue'))
export const UidTags = lazy(() => import('./links/UidTags.vue'))

export { getProgramme } from './brands.api'
export { buildDisplayList, pathTo } from './filters/amazonCategories'
export { listAmazonCategories } from './filters/filters.api'
export { getTrackingLinks, PLUG_FOR_PROPOSALS } from './links/links.api'
export { linkProductsPage } from './links/productsPage'
export { hasComma, joinedTags } from './links/tags'
export { toProgramme, toSites } from './reading'
export type { Banner, Coupon, CreativeKind, TextCreative } from './tabs/records'
export type { BrandProgramRecord, ProgramSiteEntry } from './records'
export { payRanges, type CampaignPay } from './tabs/pays'

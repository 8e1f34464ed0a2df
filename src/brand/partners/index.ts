/*
 * Forms the entrance through which other modules reach the partners' code. Functions, hooks and
 * types are passed on directly, while Vue components are wrapped in `lazy` around a dynamic
 * `import()`. Whoever takes a helper such as `toQuery` from here therefore doesn't make the
 * tables, panels and dialogs part of their own static imports.
 */
import { lazy } from '@/core/lazy'

export { askToDecline } from './actions/askToDecline'
export { useDecision } from './actions/useDecision'
export { forgetValidCampaigns } from './invite/campaigns'
/**
 * The arrow function matters: passing on a component straight from its `.vue` file would make it a
 * static dependency of everyone who imports from this index. New components should be added in the
 * same way.
 */
export const RecruitmentTabs = lazy(() => import('./bulk/RecruitmentTabs.vue'))

/** What a mail to partners is written with. */
export const MailBody = lazy(() => import('./mail/MailBody.vue'))
/**
 * The path has to stay a literal string, because the bundler reads it to find the file that it can
 * split off.
 */
export const SaveTemplateModal = lazy(() => import('./mail/SaveTemplateModal.vue'))
export const SendVia = lazy(() => import('./mail/SendVia.vue'))
export const Tip = lazy(() => import('./mail/Tip.vue'))
export * from './mail/mail.api'
export { type ChosenTemplate, lackOf } from './mail/templates'
export { useMail } from './mail/useMail'

export { toggleFollow, togglePersonFollow, withFollow, withPersonFollow } from './actions/follow'
export { usePartnerAddress } from './actions/usePartnerAddress'
export { type InfluencerRecord, getPlatformList, verticalsOf } from './influencers/records'
export type { PartnerChannelRecord } from './records'

export { relationshipStatusOptions } from './cells/status'
export type { AppliedFilter } from './filter/applied'
export { type Choices, type FilterSection, toQuery } from './filter/choices'
export { categoryTree, influencerSections, publisherSections } from './filter/sections'
export { useCategories } from './filter/useCategories'
export { previewInvitation } from './influencers/influencers.api'
export { useValidCampaigns } from './invite/campaigns'
export type { InvitePreview } from './invite/invite.api'
export { usePartnerList } from './list/usePartnerList'
export { type PartnerQuery, setFollow } from './partners.api'

/** What lists of partners are made of. */
export const ChannelTable = lazy(() => import('./cells/ChannelTable.vue'))
/**
 * Callers depend on the exported name alone, so a component's file can move as long as the path
 * here moves with it.
 */
export const NameChips = lazy(() => import('./cells/NameChips.vue'))
export const PartnerTags = lazy(() => import('./cells/PartnerTags.vue'))
export const PartnerListFilterPanel = lazy(() => import('./filter/PartnerListFilterPanel.vue'))
export const ActionList = lazy(() => import('./actions/ActionList.vue'))
export const InfluencerActionList = lazy(() => import('./actions/InfluencerActionList.vue'))
export const PeopleTable = lazy(() => import('./influencers/PeopleTable.vue'))
/**
 * This is the component. The records have a type of the same name, which isn't passed on from
 * here.
 */
export const OtherChannel = lazy(() => import('./cells/OtherChannel.vue'))

/** The older cards and profile, and the histories in it. */
export type {
  ContactEntry,
  LegacyPartner,
  LegacyPartnerCard,
  RelationshipRecord,
  SocialAccount,
} from './legacy/legacy.api'
export { filterControls } from './legacy/filters'
/**
 * `filterControls` above is loaded together with this index, whereas the component is behind its
 * own import; code that needs only the controls doesn't depend on it.
 */
export const ListFilters = lazy(() => import('./legacy/ListFilters.vue'))
export const BtnList = lazy(() => import('./legacy/BtnList.vue'))
export const PublishItem = lazy(() => import('./legacy/PublishItem.vue'))
export const TreeButton = lazy(() => import('./legacy/TreeButton.vue'))
export const ChannelContentCarousel = lazy(() => import('./legacy/profile/ChannelContentCarousel.vue'))
export const ContactLine = lazy(() => import('./legacy/profile/ContactLine.vue'))
export const PublisherProfileModal = lazy(() => import('./legacy/profile/PublisherProfileModal.vue'))
export const RelationLine = lazy(() => import('./legacy/profile/RelationLine.vue'))

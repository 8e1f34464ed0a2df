/*
 * Builds the settings menu from the shared list of pages and narrows it to what the account may
 * open. `menuGroups` is made once on loading; `offeredGroups` reads the store and the rights at
 * each call, filters copies of the groups and drops those left empty.
 */
import {
  Building2,
  CircleUser,
  KeyRound,
  Lock,
  Mail,
  MapPin,
  MessageSquareText,
  RadioTower,
  Users,
  Wallet,
} from '@lucide/vue'
import { canPartnerOpen } from '@/core/session/partnerRights'
import { usePartnerStore } from '@/core/session/partnerStore'
import type { AppText } from '@/shared/frame/partner/appTexts'
import { settingsPages } from '@/shared/frame/partner/settingsPages'

/**
 * Add an icon here with each new settings page: the cast in `menuGroups` keeps the type checker
 * from noticing a missing one.
 */
const icons = {
  basic_info: CircleUser,
  company_info: Building2,
  channel: RadioTower,
  account_management: Users,
  login_information: Lock,
  payment_settings: Wallet,
  shipping_address: MapPin,
  email_settings: Mail,
  message_templates: MessageSquareText,
  api_tokens: KeyRound,
}

export const menuGroups = Object.entries(settingsPages).map(([titleKey, pages]) => ({
  titleKey: titleKey as AppText,
  items: (Object.entries(pages) as [keyof typeof icons, AppText][]).map(([name, i18nKey]) => ({
    name,
    i18nKey,
    icon: icons[name],
  })),
}))

/** Until a channel is approved there is only the first group; `otherwise` holds until the channels are known. */
export const offeredGroups = (otherwise = false) =>
  menuGroups
    .slice(0, (usePartnerStore().hasApprovedChannel ?? otherwise) ? undefined : 1)
    .map((group) => ({ ...group, items: group.items.filter(({ name }) => canPartnerOpen(name)) }))
    .filter(({ items }) => items.length)

import { sameId } from '@/core/session/records'
import type { OtherChannel, PartnerChannelRecord } from '../records'

/** What a partner's channels are, in the order in which they are listed. */
const kinds = [
  { kind: 'SOCIAL_NETWORK', title: 'COMPONENT_PUBLISHER_MODAL_KEY1_1' },
  { kind: 'MOBILE', title: 'COMPONENT_PUBLISHER_MODAL_KEY1_2' },
  { kind: 'WEBSITE', title: 'COMPONENT_PUBLISHER_MODAL_KEY1_3' },
  { kind: '', title: 'COMPONENT_PUBLISHER_MODAL_KEY1_OTHER' },
] as const

const known: string[] = kinds.map(({ kind }) => kind)
const kindOf = ({ property_type }: OtherChannel) => (known.includes(property_type) ? property_type : '')

/** The partner's other channels that wait for the brand too. */
export const waitingChannels = (partner: PartnerChannelRecord) =>
  (partner.other_channel_list ?? []).filter(
    ({ id, relationship_status }) => relationship_status === 'new_partners' && !sameId(id, partner.id),
  )

export const byKind = (channels: OtherChannel[]) =>
  kinds
    .map(({ kind, title }) => ({ title, channels: channels.filter((channel) => kindOf(channel) === kind) }))
    .filter((group) => group.channels.length)

export const iconOf = ({ property_type, c_name }: OtherChannel) =>
  property_type === 'WEBSITE' ? 'website' : c_name

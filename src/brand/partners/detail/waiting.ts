import { type Id, sameId } from '@/core/session/records'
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

/** One line of an application. */
export interface WaitingRow {
  id: Id
  name: string
  icon: string
  /** Said under the name. */
  notes?: string[]
}

const toRow = ({ id, channel_name, host, property_type, c_name }: OtherChannel): WaitingRow => ({
  id,
  name: channel_name || host,
  icon: property_type === 'WEBSITE' ? 'website' : c_name,
})

export const byKind = (channels: OtherChannel[]) =>
  kinds
    .map(({ kind, title }) => ({ title, rows: channels.filter((one) => kindOf(one) === kind).map(toRow) }))
    .filter(({ rows }) => rows.length)

import { type Id, sameId } from '@/core/session/records'
import { PLUG_FOR_PROPOSALS } from '@/partner/catalogue'
import type { DetailedProduct } from '../records'

export const hidesTarget = ({ source_type }: DetailedProduct) => sameId(source_type, 3)
export const leadsToProductOnly = ({ source_type }: DetailedProduct) => sameId(source_type, 4)

/** What a link request says of the proposal that it is made for. */
export const proposalFields = (
  { plugs_id, plug_id }: Pick<DetailedProduct, 'plugs_id' | 'plug_id'>,
  proposalId?: Id,
) => (proposalId ? { plug_id: plugs_id || plug_id || PLUG_FOR_PROPOSALS, banner_id: proposalId } : {})

const linkMap: Record<string, string> = { short_link: 'Short Link', smart_link: 'Smart Link' }
const unlisted = ['track_url', 'allow_sml', 'copy_text']

/** In the server's order; a kind that we don't know stands under its own name. */
export const linkRows = (links: object) =>
  Object.entries(links)
    .filter(([kind]) => !unlisted.includes(kind))
    .map(([kind, value]) => ({ name: linkMap[kind] ?? kind, value: String(value ?? '') }))

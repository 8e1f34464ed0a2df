/*
 * Chooses which of the platform's standard contracts suit a proposal, from its collaboration
 * models and from whether it grants content rights. Each result has a file name and an absolute
 * address, like the files a contract lists.
 */
import type { Amount } from '@/core/format'
import { isSet } from '@/core/session/records'
import { APP_CONFIG } from '@/core/settings'
import { type CollabProposal, namesFrom } from './records'

const standard = (kind: string, path: string) => ({
  file_name: `Standard_${kind}_Contract.docx`,
  file_url: new URL(`/data/upload/file/${path}.docx`, new URL(APP_CONFIG.OSS_HOST, location.origin)).href,
})

interface Terms extends Pick<CollabProposal, 'enable_content_rights' | 'content_rights'> {
  collaboration_models?: string[] | string
  models?: string[] | string
  content_rights_price?: Amount
}

/** The platform's own contracts that fit a proposal. */
export function standardContractsFor(proposal: Terms = {}) {
  const { content_rights: rights } = proposal
  const models = namesFrom(proposal.collaboration_models ?? proposal.models ?? [])
  // Any one of these is enough, whether a flag or a price, at the top level or inside
  // `content_rights`.
  const grantsRights = [
    proposal.content_rights_price,
    proposal.enable_content_rights,
    rights?.enabled,
    rights?.price,
  ].some(isSet)
  const flatFee = grantsRights
    ? standard('FlatFee_ContentRights', '20260920/20260920183103_37757')
    : standard('FlatFee', '20260920/20260920182953_46669')
  const freeSample = standard('FreeSample', '20260918/20260918094048_92656')
  // Without a flat fee the free sample contract is the answer, even when no model is named. Both
  // models together give two contracts, the flat fee first.
  if (!models.includes('Flat Fee')) return [freeSample]
  return models.includes('Free Sample') ? [flatFee, freeSample] : [flatFee]
}

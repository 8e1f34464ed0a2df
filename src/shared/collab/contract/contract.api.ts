/*
 * Sends the three contract requests of a proposal: accepting it, reading its contracts and signing
 * one. Each passes its values to `needing` along with a function that makes the call, so the
 * request is built only when that function runs.
 */
import { ApiClient } from '@/core/api'
import type { Id } from '@/core/session/records'
import type { CollabProposal, ContractFile } from '../records'
import { needing, rateCardAction } from '../requests'

/** The forms in which answers name the two parties. */
export interface Parties {
  brand_name?: string
  partner_name?: string
  brand?: { name?: string; sitename?: string }
  partner?: Partial<Record<'nickname' | 'name' | 'uname' | 'partner_name', string>>
}

export type ContractState = Parties &
  Pick<CollabProposal, 'contract' | 'display_status' | 'rate_card_status' | 'price'>

export type HandedFile = Required<Pick<ContractFile, 'file_url' | 'file_name'>>

export const acceptCollabProposal = (id: Id, files?: HandedFile[]) =>
  needing({ id }, () => ApiClient.post(rateCardAction('accept_proposal'), { id, files }))

export const getContracts = (id: Id) =>
  needing({ id }, () => ApiClient.get<ContractState>(rateCardAction('contracts'), { params: { id } }))

export function signContract(id: Id, file_url: string | undefined, typed: string) {
  // The same object goes to `needing` and into the request, so both see the trimmed signature. A
  // name of nothing but spaces reaches them as an empty string.
  const signed = { id, file_url, signature: typed.trim() }
  return needing(signed, () => ApiClient.post<ContractState | null>(rateCardAction('sign_contract'), signed))
}

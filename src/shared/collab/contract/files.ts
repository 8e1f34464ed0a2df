/*
 * Holds the rules for contract files that need no request: which may be handed in, what they are
 * called, how far their signing has come and who signs. Each function works only on its arguments
 * and returns plain values or texts. The upload uses the same size limit as the check here.
 */
import type { RunMode } from '@/core/runMode'
import { isSet } from '@/core/session/records'
import type { ContractFile } from '../records'
import { statusText } from '../status'
import type { Parties } from './contract.api'
import { t } from './texts'

export const MAX_FILE_SIZE = 10_485_760

export const fileTypes: Record<RunMode, string[]> = {
  partner: ['.pdf', '.docx'],
  brand: ['.pdf', '.doc', '.docx'],
}

export function fileProblem({ name, size }: Pick<File, 'name' | 'size'>, types: string[]) {
  // The type is checked before the size, so a file that fails both is reported as `type`.
  if (!types.some((type) => name.toLowerCase().endsWith(type))) return 'type'
  return size > MAX_FILE_SIZE ? 'size' : undefined
}

export function fileNameOf({ file_name, file_url = '' }: ContractFile) {
  // The query and the fragment go first, so a slash inside them can't be taken for the start of
  // the name.
  const last = file_url.split(/[?#]/)[0]!.split('/').pop()!
  try {
    return file_name || decodeURIComponent(last) || t('COLLAB_CONTRACT_NAME')
  } catch {
    // A stray percent sign, as in `100%.pdf`, makes the decoding throw, and the name is then shown
    // as it stands.
    return last
  }
}

export const isUnsigned = ({ my_signed }: ContractFile) => !isSet(my_signed)

export function fileStatus(file: ContractFile, side: RunMode | '') {
  if (isSet(file.fully_signed)) return { text: t('COLLAB_CONTRACT_SIGNED'), type: 'success' } as const
  if (isUnsigned(file)) return { text: statusText('Sign Required'), type: 'warning' } as const
  // The viewer has signed by now, so the text names the opposite side. An empty side reads like a
  // partner's.
  const status = side === 'brand' ? 'Pending Partner Signature' : 'Pending Brand Signature'
  return { text: statusText(status), type: 'primary' } as const
}

/** The contract's answer has the first word, except that the proposal's own two names win. */
export function signerNames(contract: Parties, proposal: Parties = {}) {
  const brandIn = ({ brand_name, brand }: Parties) => brand_name || brand?.name || brand?.sitename
  const partnerIn = ({ partner_name, partner }: Parties) =>
    partner_name || partner?.nickname || partner?.name || partner?.uname || partner?.partner_name
  return {
    brand: proposal.brand_name || brandIn(contract) || brandIn(proposal),
    partner: proposal.partner_name || partnerIn(contract) || partnerIn(proposal),
  }
}

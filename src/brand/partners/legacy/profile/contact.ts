import type { ContactEntry } from '../legacy.api'

/** What happened, in pieces that are plain and bold by turns. They are text, never markup. */
export function contactPieces(
  { type, sign = '', amount, campaign_name: campaign = '' }: Omit<ContactEntry, 'created_time'>,
  name: string,
) {
  const email = ['You sent ', name, ' an email']
  const sentences: Record<string, string[]> = {
    1: ['You paid ', name, ' a bonus of ', sign + Number(amount ?? 0).toFixed(2)],
    2: email,
    3: email,
    4: ['', name, ' has ', 'terminated', ' the relationship on ', campaign],
    5: ['', name, ' sent a proposal for ', campaign],
    6: ['You approved ', name, "'s proposal for ", campaign],
    7: ['You sent an invitation to ', name],
    8: ['', name, ' has declined your Invitation for ', campaign],
  }
  return sentences[type] ?? []
}

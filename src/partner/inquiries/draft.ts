import type { FoundOrder, Inquiry } from './inquiries.api'

/** What the first step hands to the others. */
export interface Draft {
  inquiry: Inquiry
  brand: { name: string; label: string }
  found: FoundOrder[]
}

export const TIME = 'MM-DD-YYYY HH:mm'

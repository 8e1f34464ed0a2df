/*
 * Lookup tables that give each state of a campaign or a line a tag type and a text constant, and a
 * formatter for a campaign's dates. Nothing here translates the texts; `as const` keeps every key
 * and value a literal type.
 */
import type { AccCampaign } from '../records'

export const campaignStates = {
  Active: { type: 'success', text: 'ROUTE_CAMP_ACC_KEY25' },
  Canceled: { type: 'danger', text: 'ROUTE_CAMP_ACC_KEY26' },
  Completed: { type: 'info', text: 'ROUTE_CAMP_ACC_KEY27' },
  Pending: { type: 'warning', text: 'ROUTE_CAMP_ACC_KEY28' },
} as const

/** A line's state, as a bill and as a campaign's page word it. */
export const lineStates = {
  new: { type: 'warning', bill: 'TRANS_KEY4', campaign: 'ROUTE_CAMP_ACC_KEY37' },
  effective: { type: 'success', bill: 'TRANS_KEY2', campaign: 'ROUTE_CAMP_ACC_KEY38' },
  paid: { type: 'success', bill: 'TRANS_KEY5', campaign: 'PAID' },
  void: { type: 'info', bill: 'TRANS_KEY3', campaign: 'TRANS_KEY3' },
  mixed: { type: 'primary', bill: 'TRANS_KEY10', campaign: 'TRANS_KEY10' },
} as const

/**
 * The defaults replace undefined only, so a campaign with just a start reads `2026-04-01 - `.
 */
export const durationOf = ({ start_date = '', end_date = '' }: AccCampaign) => `${start_date} - ${end_date}`

/**
 * Pairs the states of an entry with their text keys and looks; `as const` keeps the values as
 * literal types.
 */
export const statuses = [
  { value: 'unset', text: 'AMAZON_PROMOTION_STATUS_KEY1', look: 'warning' },
  { value: 'scheduled', text: 'AMAZON_PROMOTION_STATUS_KEY2', look: 'primary' },
  { value: 'active', text: 'AMAZON_PROMOTION_STATUS_KEY3', look: 'success' },
  { value: 'expired', text: 'AMAZON_PROMOTION_STATUS_KEY4', look: 'info' },
] as const

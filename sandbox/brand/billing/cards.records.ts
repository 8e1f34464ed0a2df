/*
 * Holds the cards and the open set-up secrets, and finds the ones a call may touch. Cards belong
 * to a group, known by the first of the user's brands, so users who share that brand share the
 * cards.
 */
import { records, refuse, type BrandCall } from '~sandbox/core'

export interface Card {
  id: number
  /** Id of the business group's main brand. */
  group: number
  last4: string
  name: string
  isSaved: boolean
  isDefault: boolean
  isAutoRecharge: boolean
  wantsCode: boolean
}

export const cards = records('cards', (): Card[] =>
  [
    { id: 301, last4: '1881', name: 'Nora Lindqvist', isDefault: true },
    { id: 302, last4: '4444', name: 'Hollin & Rye Ltd', isDefault: false },
  ].map((card) => ({ ...card, group: 11842, isSaved: true, isAutoRecharge: false, wantsCode: false })),
)

/** The set-up secrets that haven't been used yet. */
export const secrets = records('cardSecrets', () => new Set<string>())

export const groupOf = ({ me }: BrandCall) => me.brands[0]!

export const savedCards = (call: BrandCall) =>
  call.world.get(cards).filter(({ group, isSaved }) => group === groupOf(call) && isSaved)

/**
 * Finds unsaved cards too, so a card that savedCards leaves out can still be verified and paid
 * with.
 */
export const cardAsked = (call: BrandCall, field = 'id') =>
  call.world.get(cards).find(({ id, group }) => id === call.input.number(field) && group === groupOf(call)) ??
  refuse(1, 'This card does not belong to your account')

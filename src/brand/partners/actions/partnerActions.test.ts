/*
 * Pins both the set and the order of a partner's buttons: actionsFor's answer is joined with
 * spaces, so a button out of place fails like a missing one.
 */
import { expect, it } from 'vitest'
import type { RelationshipStatus } from '../records'
import { type ActionOrigin, actionsFor } from './partnerActions'

// Without a campaign only "not_invited" outside "modal" and "myPartner" still gets "invite".
// "follow" goes with the tab "blocked", not with the status.
it.each<[ActionOrigin, RelationshipStatus, string, boolean, string]>([
  ['modal', 'joined', '', true, 'more bonus follow message invite'],
  ['modal', 'not_invited', '', false, 'more bonus follow message'],
  ['modal', 'blocked', '', true, 'more bonus follow message'],
  ['myPartner', 'joined', 'joined', true, 'follow message invite'],
  ['myPartner', 'joined', 'joined', false, 'follow message'],
  ['myPartner', 'blocked', 'blocked', true, 'message'],
  ['list', 'not_invited', '', false, 'follow message invite'],
  ['list', 'joined', '', false, 'follow message'],
  ['list', 'blocked', '', true, 'follow message'],
  ['grid', 'declined', '', true, 'follow message invite'],
])(
  'in a %s, %s partners of the list "%s" (campaigns: %s) offer %s',
  (origin, status, tab, hasCampaign, actions) =>
    expect(actionsFor({ origin, status, tab, hasCampaign }).join(' ')).toBe(actions),
)

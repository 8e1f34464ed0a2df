/*
 * Lists, by page name, the queries, users and expected refusals with which the brand and partner
 * pages are visited.
 */
import type { Samples } from '../../support/samples'

export const brand: Samples = { accept_invite: { query: { key: 'run-out' }, isRefused: true } }

export const partner: Samples = {
  detail: [{ query: { id: '11842' } }, { query: { id: '13304' } }],
  accept_invite: [
    { user: 'ida', entrance: /Fennick Audio invites/, leadsTo: /\/partner\/dashboard$/ },
    { query: { key: 'run-out' }, isRefused: true },
  ],
}

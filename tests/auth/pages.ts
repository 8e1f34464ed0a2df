/*
 * Holds the queries, parameters and expected destinations for opening brand and partner pages.
 * Both tables spread `both` first, so an entry of the same name below it wins.
 */
import type { Samples } from '../support/samples'

const both: Samples = {
  update: { query: { track: 'checked' } },
  connect: { query: { third_type: 'google', email: 'sam@mail.example' } },
  change_email: { query: { hash: 'run-out' } },
}

export const brand: Samples = {
  ...both,
  'from-kestrom': { entrance: /From the ads console/, leadsTo: /\/brand\/dashboard$/ },
  walmart: { query: { partnerId: '10001', state: 'tide' } },
  'mobile-oauth': { leadsTo: /\/oauth2\/authorize/ },
}

export const partner: Samples = {
  ...both,
  affiliate: { params: { id: '11842' }, query: { group_id: '2' } },
}

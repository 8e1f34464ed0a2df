import type { Samples } from '../../support/samples'

export const partner: Samples = {
  detail: [{ query: { id: '11842' } }, { query: { id: '13304' } }],
  accept_invite: [
    { user: 'ida', entrance: /Fennick Audio invites/, leadsTo: /\/partner\/dashboard$/ },
    { query: { key: 'run-out' }, isRefused: true },
  ],
}

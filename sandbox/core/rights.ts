import type { PartnerRight } from '@/core/session/partnerRights'
import type { Scope } from '@/core/session/rights'
import type { BrandCall, PartnerCall } from './actions'
import { refuse } from './refuse'
import { scopesOf } from './users.records'

const forbid = () => refuse(1003, 'Your account may not do this')

/** Refuses a partner's sub-user without the right; "main" is what no sub-user may do. */
export function checkRight({ me: { sub } }: PartnerCall, right: PartnerRight | 'main') {
  if (sub && !sub.permissions.some((own) => own === right)) forbid()
}

/** Refuses a brand's sub-account that has none of the scopes. */
export function checkScope({ me, brand }: BrandCall, ...anyOf: Scope[]) {
  if (!me.is_main && !anyOf.some((scope) => scopesOf(me, brand.id).includes(scope))) forbid()
}

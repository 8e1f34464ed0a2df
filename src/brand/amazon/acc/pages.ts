import { omit } from 'es-toolkit'
import { openRouteInNewTab } from '@/core/links'
import { currentRoute } from '@/core/pages/current'
import type { PageLocation } from '@/core/pages/pageNames'
import { partnerQuery } from './reading'
import type { AccRow } from './records'

/** Opens this page in a new tab, where `usePartnerAddress` leads on to the partner in its address. */
export function openPartner(creator: AccRow) {
  const partner = partnerQuery(creator)
  const { name, query } = currentRoute()!
  if (partner)
    openRouteInNewTab({ name, query: { ...omit(query, ['cid', 'uid']), ...partner } } as PageLocation)
}

export const inAddress = (name: string) => [currentRoute()?.query[name]].flat()[0] || undefined

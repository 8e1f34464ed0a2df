import { type InjectionKey, type Ref, inject } from 'vue'
import type { LocationQuery } from 'vue-router'
import type { ApiClient } from '@/core/api'
import type { Params } from '@/core/api/address'
import type { PortalText } from '../texts'

/** What the address says of the publisher. */
export interface Visit {
  query: LocationQuery
  camref: string
}

export interface LinkField {
  name: string
  title: PortalText
  tip?: PortalText
  /** Also says that a required field is empty. */
  placeholder?: PortalText
  /** What it begins with. */
  value?: string
  /** Optional, and checked by `isTag`; all other fields are required. */
  isTag?: boolean
  isFixed?: boolean
  /** Its name in the request; none where a header carries it. */
  sentAs?: string
}

/** All that differs between the networks' portals. */
export interface Portal {
  name: string
  logo: string
  /** The tab's title, and its icon's file on the API host. */
  title?: string
  icon: string
  /** Stands beside the logo. */
  tag?: string
  docs?: string
  /** Asks the Amazon service with the portal's headers. */
  get: typeof ApiClient.getAmazon
  /** What each request takes from the address. Without `countries` none are asked for. */
  sends: Record<'categories' | 'brands' | 'list' | 'detail', Params> & { countries?: Params }
  /** Chosen at first, if it is offered. */
  country: string
  /** In the filters' amounts; without it the chosen country's. */
  sign?: string
  /** Of the coupons' bands and amounts, which elsewhere are bare numbers and dollars. */
  couponSign?: string
  isGerman?: boolean
  /** Neither country nor brand can be chosen, and cards show no commission. */
  isReduced?: boolean
  /** With the featured row comes the order by commission rate. */
  showProductFeed?: boolean
  /** On cards, in the drawer and among the filters. */
  hasPromoCodes?: boolean
  hasExport?: boolean
  /** An empty page of the list is said in a toast. */
  warnsAtEnd?: boolean
  linkFields: LinkField[]
  /** Said when the link form begins: the address lacks what it needs. */
  lack?: { text: PortalText; key: string }
  explainsStorefront?: boolean
  /** Why the page can't be used, and where the publisher gets a better link. */
  block?: () => Block | undefined
}

export interface Block {
  reason: 'incomplete' | 'invalid'
  wayBack?: string
}

export const portalKey: InjectionKey<Ref<Portal>> = Symbol()
export const usePortal = () => inject(portalKey)!

export const textOf = (value: LocationQuery[string] | undefined) => [value].flat()[0] ?? ''

/** An empty setting matches nothing, not even a missing value. */
export const matches = (value: LocationQuery[string] | undefined, setting: string) =>
  setting !== '' && textOf(value) === setting

/** As one step of a path; empty for what would lead elsewhere. */
export const asSegment = (text: string) => (/^\.{0,2}$/.test(text) ? '' : encodeURIComponent(text))

export const listTypeOf = ({ tab }: LocationQuery) => (tab === 'all' ? undefined : tab)

/*
 * Describes each network's portal as data, so that pages and requests need not ask which network
 * they serve. A function per network takes the visit, meaning the address's query and camref, and
 * returns a `Portal`: how to ask the service, which parameters each request passes on, what the
 * link form holds and which parts are shown. `networks` picks the function by the name that the
 * host gave. The values are read from the visit once, so a changed address needs a new `Portal`.
 */
import type { LocationQuery } from 'vue-router'
import { ApiClient } from '@/core/api'
import {
  BRINDLEWAY_FULL_VIEW_PROGRID,
  MORVIQUE_FEATURED_AID,
  TESSALY_FEATURED_AID,
  ULMORA_PUBLISHER_HOST,
  ZELTO_API_DOCS,
  ZELTO_FEATURED_AID,
} from '@/core/settings'
import type { Network } from '../host'
import { countryOf, judgeQuery, wayBack } from '../ulmora/access'
import { assumed } from './assumed'
import brindlewayLogo from './logos/brindleway.svg'
import morviqueLogo from './logos/morvique.svg'
import tessalyLogo from './logos/tessaly.svg'
import ulmoraLogo from './logos/ulmora.svg'
import zeltoLogo from './logos/zelto.svg'
import { type LinkField, type Portal, type Visit, listTypeOf, matches, textOf } from './portal'

/**
 * Fixes the headers once and returns a function used like `getAmazon` itself. They are set after
 * the options, so `headers` in a caller's options are replaced as a whole, not merged.
 */
const askingAs =
  (source: string, more = {}): Portal['get'] =>
  (path, options) =>
    ApiClient.getAmazon(path, { ...options, headers: { 'request-source': source, ...more } })

/**
 * Passes the publisher's whole query to the lists, which is also how `sku` and `keywords` reach
 * the offers. Only the detail request is cut down, to `aid` and `id`.
 */
const wholeQuery = (query: LocationQuery) => ({
  countries: query,
  categories: query,
  brands: query,
  list: query,
  detail: { aid: query.aid, id: query.id },
})

/**
 * Optional because of `isTag`: an empty tag is allowed. The form knows it as `uid`, the request as
 * `u_tag`.
 */
const customTag: LinkField = {
  name: 'uid',
  title: 'PORTAL_TAG',
  tip: 'PORTAL_TAG_TIP',
  isTag: true,
  sentAs: 'u_tag',
}

function zelto({ query }: Visit): Portal {
  const { aid, id, sku, keywords } = query
  return {
    name: 'Zelto',
    logo: zeltoLogo,
    icon: 'zelto-favicon.png',
    docs: ZELTO_API_DOCS,
    get: ApiClient.getZelto,
    sends: {
      countries: { aid },
      categories: { aid, product_list_type: listTypeOf(query) },
      brands: query,
      list: { aid, sku, keywords },
      detail: { aid, id },
    },
    country: 'US',
    sign: '$',
    showProductFeed: matches(aid, ZELTO_FEATURED_AID),
    linkFields: [
      {
        name: 'pid',
        title: 'PORTAL_PID',
        tip: 'PORTAL_PID_TIP',
        placeholder: 'PORTAL_PID_EMPTY',
        value: textOf(query.pid),
        sentAs: assumed.pid,
      },
      {
        name: 'sid',
        title: 'PORTAL_SID',
        tip: 'ROUTE_OFFERS_KEY4',
        placeholder: 'PORTAL_SID_EMPTY',
        isTag: true,
        sentAs: assumed.sid,
      },
    ],
  }
}

/**
 * There is no `sign`, so the amounts follow the chosen country's symbol. The camref travels in the
 * `tessaly-site-id` header, hence its field has no `sentAs`. Without a camref the offers still
 * show, and `lack` speaks only when the link form begins.
 */
const tessaly = ({ query, camref }: Visit): Portal => ({
  name: 'Tessaly',
  logo: tessalyLogo,
  title: 'Tessaly X Quillanderix',
  icon: 'tessaly-ico.png',
  get: askingAs('tessaly', { 'tessaly-site-id': camref }),
  sends: wholeQuery(query),
  country: 'US',
  showProductFeed: matches(query.aid, TESSALY_FEATURED_AID),
  warnsAtEnd: true,
  linkFields: [
    { name: 'camref', title: 'PORTAL_SITE', placeholder: 'PORTAL_SITE_EMPTY', value: camref, isFixed: true },
    customTag,
  ],
  lack: camref ? undefined : { text: 'PORTAL_CAMREF_MISSING', key: 'camref_not_exist' },
  explainsStorefront: true,
})

const morvique = ({ query, camref }: Visit): Portal => ({
  name: 'Morvique',
  logo: morviqueLogo,
  title: 'Morvique X Quillanderix',
  icon: 'morvique-ico.png',
  get: ApiClient.getMQ,
  sends: wholeQuery(query),
  country: 'UK',
  sign: '$',
  showProductFeed: matches(query.aid, MORVIQUE_FEATURED_AID),
  hasExport: true,
  warnsAtEnd: true,
  linkFields: [
    {
      name: 'camref',
      title: 'PORTAL_CAMREF',
      placeholder: 'PORTAL_CAMREF_EMPTY',
      value: camref,
      isFixed: true,
    },
    customTag,
  ],
})

/**
 * The reduced view is the rule: the full one needs a `progrid` equal to the setting, and an empty
 * setting leaves each visit reduced. The programme's field is filled from the address only
 * together with the affiliate's; without `affid` both begin empty. The detail request adds
 * `progrid` to the usual two, so it must come after the spread.
 */
function brindleway({ query }: Visit): Portal {
  const { aid, id, progrid } = query
  const affid = textOf(query.affid)
  return {
    name: 'Brindleway',
    logo: brindlewayLogo,
    title: 'Brindleway X Quillanderix',
    icon: 'bw-ico.png',
    get: askingAs('brindleway'),
    sends: { ...wholeQuery(query), detail: { aid, id, progrid } },
    country: 'US',
    isReduced: !matches(progrid, BRINDLEWAY_FULL_VIEW_PROGRID),
    warnsAtEnd: true,
    linkFields: [
      {
        name: 'bw_affid',
        title: 'PORTAL_AFFILIATE',
        placeholder: 'PORTAL_AFFILIATE_EMPTY',
        value: affid,
        sentAs: 'bw_affid',
      },
      {
        name: 'bw_programid',
        title: 'PORTAL_PROGRAMME',
        placeholder: 'PORTAL_PROGRAMME_EMPTY',
        value: affid && textOf(progrid),
        sentAs: 'bw_programid',
      },
    ],
    lack: affid ? undefined : { text: 'PORTAL_AFFILIATE_MISSING', key: 'affiliate_not_exist' },
  }
}

/**
 * An `aid` of no known site falls back to 'UK', so that the portal can still be built; `site`
 * stays undefined and lets `block` refuse it. No countries are asked for, which makes `useOffers`
 * keep this country. The `list` entry has no `country_code`, because `useOffers` adds it to the
 * fields.
 */
function ulmora({ query }: Visit): Portal {
  const { aid, awc, id, sku, keywords } = query
  const pid = textOf(query.pid)
  const site = countryOf(textOf(aid))
  const country = site ?? 'UK'
  const sign = country === 'DE' ? '€' : '£'
  const lists = { aid, awc, product_list_type: listTypeOf(query), country_code: country }
  return {
    name: 'Ulmora',
    logo: ulmoraLogo,
    title: 'ULMORA X Quillanderix',
    icon: 'ulmora-favicon.ico',
    tag: site,
    get: askingAs('ulmora'),
    sends: { categories: lists, brands: lists, list: { aid, awc, sku, keywords }, detail: { aid, awc, id } },
    country,
    sign,
    couponSign: sign,
    isGerman: country === 'DE',
    hasPromoCodes: true,
    linkFields: [
      {
        name: 'pid',
        title: 'PORTAL_PID_FIXED',
        placeholder: 'PORTAL_PID_EMPTY',
        value: pid,
        isFixed: true,
        sentAs: assumed.pid,
      },
    ],
    // A function, not a value, since the verdict depends on the link's age. It gives undefined for
    // a usable link. Only an 'invalid' link gets a way back; an 'incomplete' one gets an empty
    // text.
    block() {
      const reason = judgeQuery(textOf(aid), textOf(awc), site !== undefined)
      return reason && { reason, wayBack: reason === 'invalid' ? wayBack(ULMORA_PUBLISHER_HOST, pid) : '' }
    },
  }
}

/**
 * The `Record` type demands an entry for each name in `Network`, so a network added to the host's
 * list won't compile without its portal.
 */
export const networks: Record<Network, (visit: Visit) => Portal> = {
  zelto,
  morvique,
  tessaly,
  brindleway,
  ulmora,
}

/*
 * Makes the portals' requests to the datafeed service. The functions take the current `Portal` and
 * ask through its `get`, which brings the network's headers, and most add the parameters that its
 * `sends` holds for that request. Lists are brought into one shape here, so that callers need not
 * handle null.
 */
import { mapKeys } from 'es-toolkit'
import type { LocationQuery } from 'vue-router'
import { failed } from '@/core/answer'
import { type Answer, reading } from '@/core/api'
import type { Params } from '@/core/api/address'
import type { Id } from '@/core/session/records'
import type { AmazonProduct, ProductPromoCode } from '@/partner/offers'
import type { AmazonCategory } from '@/shared/selectors/AmazonCategoryList.vue'
import { type Portal, asSegment } from './networks/portal'
import { t } from './texts'

export interface Country {
  code: string
  name: string
  site: string
  symbol?: string
}

export interface PortalProduct extends AmazonProduct {
  country_code?: string
}

export interface PortalDetail {
  /** Its `description` is HTML. */
  product: PortalProduct
  promo_code?: ProductPromoCode[] | null
}

const orNone = <Row>(answer: Answer<Row[] | null>) => reading(answer, (rows) => rows ?? [])

export const listCountries = async ({ get, sends }: Portal) =>
  orNone(await get<Country[] | null>('/datafeed/country_list', { params: sends.countries }))

/**
 * `country_code` comes after the spread, so the chosen country replaces one from the address.
 */
export const listCategories = async ({ get, sends }: Portal, country_code?: string) =>
  orNone(
    await get<AmazonCategory[] | null>('/datafeed/category_list', {
      params: { ...sends.categories, country_code },
    }),
  )

export const listBrands = ({ get, sends }: Portal) =>
  get<{ m_id: Id; sitename: string }[]>('/datafeed/brand_list', { params: sends.brands })

/** Only an empty page tells the end. */
export async function listOffers({ get, sends }: Portal, fields: Params) {
  // The page's fields win over the address's parameters of the same name; even an undefined field
  // replaces its namesake.
  const answer = await get<{ data?: PortalProduct[] } | null>('/datafeed', {
    params: { ...sends.list, ...fields },
  })
  // A failure without words gets a general message. A missing page or `data` counts as empty, and
  // so as the end. A page of three rows still has `noMore` false: one more request must come back
  // empty.
  return reading(
    answer.ok ? answer : { ...answer, message: answer.message || t('ALL_NETWORK_ERROR') },
    (page) => ({
      data: page?.data ?? [],
      noMore: !page?.data?.length,
    }),
  )
}

export const listFeatured = ({ get }: Portal, aid: unknown) =>
  get<{ list?: PortalProduct[] } | null>('/datafeed/feature_products', { params: { aid } })

export async function getDetail({ get, sends }: Portal, id: string): Promise<Answer<PortalDetail>> {
  // The id becomes one step of the path: "a/b" is sent as "a%2Fb". For an empty id, "." or ".."
  // the segment is empty, and the answer fails without a request.
  const segment = asSegment(id)
  return segment
    ? get(`/datafeed/detail/${segment}`, { params: sends.detail })
    : failed('refused', t('PORTAL_NO_PRODUCT'))
}

/** Links by their kinds. */
export const getTrackLinks = ({ get }: Portal, query: LocationQuery, fields: Params) =>
  get<Record<string, string> | null>('/datafeed/track_link', {
    params: { ...mapKeys(query, (_, name) => name.toLowerCase()), ...fields },
  })

export const exportOffers = ({ get }: Portal) => get<{ download_url?: string } | null>('/datafeed/export')

/*
 * Converts channels between stored records, form values and request bodies, and judges what was
 * entered. `storedChannel` or `newChannel` gives the values that a form edits; `addressProblem`
 * checks the address, then `createBody` or `updateBody` builds what is sent. Category ids are
 * texts throughout the form, while the category list may hold numbers, so they are compared
 * through `String`.
 */
import { uniq } from 'es-toolkit'
import { type Id, isSet } from '@/core/session/records'
import {
  type AppPlatform,
  SAMPLE_WEBSITE,
  isAppAddress,
  isWebAddress,
  lowerCaseHost,
  networkOf,
  storeAddress,
} from '@/shared/channels/channels'
import { networkAddressProblem, sampleNetworkAddress } from '@/shared/channels/networkTexts'
import type { MediaCategory } from '@/shared/channels/regConfig'
import type { ChannelKind, ChannelRecord } from './channels.api'
import { t } from './texts'

/**
 * Network and platform start with a usable choice, whichever kind is being added.
 */
export const newChannel = (kind: ChannelKind) => ({
  kind,
  network: 'facebook',
  platform: 'ios' as AppPlatform,
  logo: '',
  name: '',
  description: '',
  host: '',
  partnerType: null as Id | null,
  categories: [] as string[],
  countries: [] as Id[],
  /** A stored channel may have no list at all. */
  tags: [] as string[] | undefined,
})
export type ChannelValues = ReturnType<typeof newChannel>

export function storedChannel(channel: ChannelRecord, categoryList: MediaCategory[]): ChannelValues {
  // `c_name` holds a network or an app platform, so both fields below are read from it. The form
  // knows "x" as "twitter", and any name but "android" gives "ios", which matters for apps alone.
  const name = (channel.c_name ?? '').toLowerCase()
  return {
    kind: channel.property_type,
    network: name === 'x' ? 'twitter' : name,
    platform: name === 'android' ? 'android' : 'ios',
    logo: channel.pic ?? '',
    name: channel.title ?? '',
    description: channel.description ?? '',
    host: channel.host,
    partnerType: Number(channel.main_c_id) ? channel.main_c_id : null,
    categories: isSet(channel.is_all_promotable)
      ? categoryList.map(({ id }) => String(id))
      : (channel.c_category_ids ?? '').split(',').filter(Boolean),
    countries: channel.customer_reach ?? [],
    tags: channel.tags ?? undefined,
  }
}

export function sampleAddress({ kind, network, platform }: ChannelValues) {
  if (kind === 'SOCIAL_NETWORK') return sampleNetworkAddress(network)
  return kind === 'MOBILE' ? storeAddress[platform] : SAMPLE_WEBSITE
}

/**
 * Returns the text of the problem, or an empty text if there is none. An empty address is caught
 * first, for every kind.
 */
export function addressProblem({ kind, network, platform, host }: ChannelValues) {
  const address = host.trim()
  if (!address) return t('SIGNUP_REMIND2')
  if (kind === 'SOCIAL_NETWORK') return networkAddressProblem(address, network)
  if (kind === 'WEBSITE') return isWebAddress(address) ? '' : t('SOCIAL_PICKED2')
  return isAppAddress(address, platform) ? '' : t(platform === 'ios' ? 'APP_PICKED1' : 'APP_PICKED2')
}

/**
 * Trimmed before `uniq`, so that 'tea' and ' tea ' become one.
 */
export const cleanTags = (tags: string[] = []) => uniq(tags.map((tag) => tag.trim()).filter(Boolean))

const chosenChildren = ({ children }: MediaCategory, chosen: string[]) =>
  (children ?? []).filter(({ id }) => chosen.includes(String(id)))

/** Such as "Beauty", or "Beauty > Skincare" where a child is chosen. */
export const categoryDisplayPaths = (categoryList: MediaCategory[], chosen: string[]) =>
  categoryList.flatMap((parent) => {
    const children = chosenChildren(parent, chosen)
    // Chosen children stand in for their parent, whether or not the parent's id is chosen too.
    if (children.length) return children.map(({ en_title }) => `${parent.en_title} > ${en_title}`)
    return chosen.includes(String(parent.id)) ? [parent.en_title] : []
  })

/**
 * Everything is selected when each parent is chosen and no child narrows it. The length check
 * matters because `every` is true for an empty list, which would turn a list that hasn't loaded
 * into "everything".
 */
const isAllCategoriesSelected = (categoryList: MediaCategory[], chosen: string[]) =>
  categoryList.length > 0 &&
  categoryList.every((parent) => chosen.includes(String(parent.id)) && !chosenChildren(parent, chosen).length)

function commonFields(values: ChannelValues, categoryList: MediaCategory[]) {
  // With everything selected the ids are left undefined and the flag says it instead. `tags` stays
  // undefined if the channel never had a list, whereas an emptied list is sent as ''.
  const isAll = isAllCategoriesSelected(categoryList, values.categories)
  return {
    channel_name: values.name,
    logo: values.logo,
    description: values.description,
    category_ids: isAll ? undefined : values.categories.join(','),
    is_all_promotable: isAll ? 1 : 0,
    partner_type_id: values.partnerType,
    tags: values.tags?.join(','),
    customer_reach: values.countries,
  }
}

/**
 * Kind, network and platform aren't sent, so an update can't change them. The address keeps its
 * capitals.
 */
export const updateBody = (id: Id, values: ChannelValues, categoryList: MediaCategory[]) => ({
  id,
  ...commonFields(values, categoryList),
  host: values.host.trim(),
})

export function createBody(values: ChannelValues, categoryList: MediaCategory[]) {
  const fields = commonFields(values, categoryList)
  const isSocial = values.kind === 'SOCIAL_NETWORK'
  // The common fields are spread first so that the lines below can replace two of them: missing
  // category ids become '', and a social network gets no partner type.
  return {
    ...fields,
    host: lowerCaseHost(values.host.trim()),
    category_ids: fields.category_ids ?? '',
    partner_type_id: isSocial ? null : values.partnerType,
    property_type: values.kind,
    platform: values.platform,
    type: isSocial ? networkOf(values.network)?.platform : '',
  }
}

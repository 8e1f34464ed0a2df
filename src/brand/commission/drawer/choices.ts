/*
 * Supplies the choices for a condition's values: one finder for each kind that has one, from typed
 * text to values with labels. Some finders pass the text to the server and show the first page of
 * hits; the others go through `whole`, which keeps the list and filters it by label. Types 4, 9
 * and 11 have no finder here, so callers must allow for a missing one.
 */
import { listCreatives, listProductCategories, listProducts } from '@/brand/creatives'
import { done } from '@/core/answer'
import { type Answer, reading } from '@/core/api'
import { useBrandStore } from '@/core/session/brandStore'
import { type Id, isSet } from '@/core/session/records'
import type { CommissionModel } from '@/shared/commission/rule'
import { type Publisher, findConditionChannels } from '../members.api'
import type { CommissionConditionType } from '../rules/conditions'
import { listAssociates, listWalmartAssociates } from './choices.api'

export type Choice = { value: string; label: string }
type Find = (text: string) => Promise<Answer<Choice[]>>

const FIRST_PAGE = { page_num: 1, page_size: 50 }
/**
 * Narrows the channel search by `business_type`. The 0 of `cps` is a real value; `cpi` has no
 * entry and leaves the parameter undefined.
 */
const channelModels: Partial<Record<CommissionModel, number>> = { cps: 0, associate: 3, cpc: 5 }

/**
 * For values that are their own label. Missing and empty texts drop out.
 */
const plain = (texts: (string | undefined)[]) =>
  texts.flatMap((text) => (text ? [{ value: text, label: text }] : []))
/**
 * The value and the id on show can differ: a channel with site 9 and medium 4, called One, has the
 * value "9" and the label "4 (One)".
 */
const named = (value: Id, id: Id, name: string) => ({ value: String(value), label: `${id} (${name})` })
const people = (all: Publisher[] = []) => all.map(({ uid, nickname }) => named(uid, uid, nickname))

/** A list that comes whole: it is asked for until it has come, and searched here. */
function whole<Data>(request: () => Promise<Answer<Data>>, read: (data: Data) => Choice[]): Find {
  // Keeps the promise, not its data, so searches that overlap share one request.
  let asked: Promise<Answer<Data>> | undefined
  return async (text) => {
    const answer = await (asked ??= request())
    // A failed answer is forgotten, and the next search asks again.
    if (!answer.ok) asked = undefined
    return reading(answer, (data) =>
      read(data).filter(({ label }) => label.toLowerCase().includes(text.toLowerCase())),
    )
  }
}
/**
 * Nothing is fetched; the empty answer only leads these lists through the same search.
 */
const atHand = (read: () => Choice[]) => whole(async () => done(null), read)

/** Where the values of each kind of condition are found. */
export function choicesOf(model: CommissionModel): Partial<Record<CommissionConditionType, Find>> {
  const isWalmart = model === 'walmart_associate'
  return {
    0: async (text) =>
      reading(await listProducts({ keywords: text || undefined, ...FIRST_PAGE }), ({ data }) =>
        plain(data.map(({ sku }) => sku)),
      ),
    1: whole(listProductCategories, (all) => plain(all.map(({ category_name }) => category_name))),
    2: isWalmart
      ? whole(listWalmartAssociates, ({ channel = [] }) =>
          channel.map(({ channel_id, channel_title }) => named(channel_id, channel_id, channel_title)),
        )
      : async (text) =>
          reading(
            await findConditionChannels(text, { ...FIRST_PAGE, business_type: channelModels[model] }),
            (found) => found.map(({ site_id, medium_id, title }) => named(site_id, medium_id, title)),
          ),
    // The page limits creatives, not codes: one creative may bring several coupons or none.
    5: async (text) =>
      reading(
        await listCreatives({
          keyword: text || undefined,
          type: 'COUPON',
          status: ['Active', 'Scheduled'],
          ...FIRST_PAGE,
        }),
        ({ data }) =>
          plain(data.flatMap(({ coupons }) => coupons ?? []).map(({ coupon_code }) => coupon_code)),
      ),
    7: atHand(() => [
      { value: 'ios', label: 'IOS' },
      { value: 'android', label: 'Android' },
    ]),
    8: atHand(() =>
      (useBrandStore().accountDetails.group_list ?? [])
        .filter(({ is_default }) => !isSet(is_default))
        .map(({ id, name }) => ({ value: String(id), label: name })),
    ),
    10: isWalmart
      ? whole(listWalmartAssociates, ({ publisher }) => people(publisher))
      : whole(listAssociates, people),
  }
}

/**
 * The plain comma and the full-width one of Chinese typing.
 */
export const COMMAS = /[,，]/

/** Each entry once, without blanks round it; typed or pasted lists fall apart. */
export const entriesOf = (texts: string[], separator: RegExp) => [
  ...new Set(
    texts
      .flatMap((text) => text.split(separator))
      .map((text) => text.trim())
      .filter(Boolean),
  ),
]

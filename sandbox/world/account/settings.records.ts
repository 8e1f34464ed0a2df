/*
 * Holds what a brand can set for its programme: texts, keywords, addresses, currency and
 * approvals. settingsOf makes a sample from the brand and its programme on first request and hands
 * out the stored one afterwards. mailReply reads the reply texts from the same settings, so a text
 * that is written there goes out with the next matching status.
 */
import type { AutoApproval, Responders } from '@/brand/merchant/merchant.api'
import { daysAgo, partners, records, type Brand, type World } from '~sandbox/core'
import { categories, promotionMethods } from '~sandbox/core/lists'
import { programmes } from '../catalogue/catalogue.records'

/** Days until an order is locked. */
export const LOCK_DAYS = 30

/** Missing while the brand has had nothing to say. */
export const programmeOf = (world: World, brand: Brand) =>
  world.get(programmes).find(({ id }) => id === brand.id)

/**
 * The agreement loses its tags and runs of spaces before its line breaks are joined, so two
 * paragraphs with an empty line between them end up on neighbouring lines. The contact address
 * takes the host of site_url, and new URL throws on text that is no full URL.
 */
function sampleSettings(world: World, brand: Brand) {
  // A new brand counts as having no programme even if one is found, which leaves its texts,
  // keywords, categories and addresses empty and its site_url unparsed.
  const programme = brand.isNew ? undefined : programmeOf(world, brand)
  const place = { company_name: brand.sitename, contact_name: 'Accounts' }
  const address = {
    country: 'United States',
    state: 'Oregon',
    city: 'Portland',
    address: '12 Mill Street',
    zipcode: '97201',
    telephone: '503 555 0142',
  }
  const texts: Responders = { apply_mail_content: '', approve_mail_content: '', declined_mail_content: '' }
  return {
    merchant: {
      ...texts,
      site_desc: programme ? brand.about : '',
      site_desc_update_time: programme ? daysAgo(40).unix() : 0,
      program_agreement:
        programme?.program_agreement
          .replace(/<[^>]+>| {2,}/g, '')
          .replace(/\n+/g, '\n')
          .trim() ?? '',
      contact_email: programme ? `partners@${new URL(brand.site_url).host.replace('www.', '')}` : '',
      tracking_gap: programme?.cookie_days ?? '30',
      lock_date: LOCK_DAYS,
      preview_lock_date: brand.currency === 'GBP' ? 45 : 0,
      lock_edit_is_hide: 0,
      order_id_display: 'order_id',
    } as Responders & Record<string, unknown>,
    keywords: programme?.keywords ?? [],
    keywords_update_time: 0,
    categories: programme ? [brand.category] : [],
    /** Ids of the promotion methods that are approved at once. */
    approved: [] as number[],
    hasRegions: !brand.isNew,
    /** The programme's, which may change; the balance, the bills and the reports stay in `brand.currency`. */
    currency: brand.isBare ? undefined : brand.currency,
    hasCommission: !brand.isNew,
    /** A fixed amount, in place of the percentage. */
    fixedRate: undefined as number | undefined,
    address: (programme ? { ...place, ...address } : {}) as Record<string, unknown>,
    billing: (programme
      ? {
          ...place,
          ...Object.fromEntries(Object.entries(address).map(([name, text]) => [`billing_${name}`, text])),
        }
      : {}) as Record<string, unknown>,
    /** The address of the mailbox that is connected. */
    mailbox: brand.id === 11843 ? 'partners@hollinrye.example' : undefined,
    notifications: { apply_verify: '1', auto_approve: '1', custom_message: '0' },
  }
}

const settings = records('brandSettings', () => new Map<number, ReturnType<typeof sampleSettings>>())

export function settingsOf(world: World, brand: Brand) {
  const all = world.get(settings)
  // The sample copies the brand's name and currency at this moment; later changes to the brand do
  // not reach settings already made. Callers receive the very object that the map holds, not a
  // copy.
  if (!all.has(brand.id)) all.set(brand.id, sampleSettings(world, brand))
  return all.get(brand.id)!
}

/**
 * The titles follow the order of promotionMethods, not of the ids, and an id without a method gets
 * no title, so the two lists cannot be matched by place.
 */
export const autoApproval = (ids: number[]): AutoApproval => ({
  auto_verify_types: ids,
  auto_verify_type_txt: promotionMethods.filter(({ id }) => ids.includes(id)).map(({ en_title }) => en_title),
})

/**
 * A chosen parent gives its own title and hides its children, even chosen ones. With child 101
 * under parent 100, [101] gives "Parent > Child" while [100, 101] gives just "Parent".
 */
export const categoryLabels = (ids: number[]) =>
  categories.flatMap(({ id, en_title, children }) =>
    ids.includes(id)
      ? en_title
      : children.filter((child) => ids.includes(child.id)).map((child) => `${en_title} > ${child.en_title}`),
  )

const responders: Record<string, keyof Responders> = {
  verifing: 'apply_mail_content',
  adopt: 'approve_mail_content',
  refuse: 'declined_mail_content',
}

/** Sends the brand's own text for what has become of an application, if it has written one. */
export function mailReply(world: World, brand: Brand, uid: number, status: string) {
  // A status outside the table gives no body and therefore no mail, as does a text still empty.
  const body = responders[status] && settingsOf(world, brand).merchant[responders[status]]
  // Once there is a body, the uid must belong to a partner, or reading the email throws.
  if (body)
    world.mail(world.get(partners).find((one) => one.uid === uid)!.email, {
      subject: `Your application to ${brand.sitename}`,
      body,
    })
}

/*
 * Serves the partner's brand catalogue: searching, following, exporting, reading about a brand,
 * applying to it and writing to it. The actions start from the catalogue entries, which join a
 * brand with its programme and the partner's own relations. Following and applying change the
 * shared record lists in place, so later calls see the result. Applying and writing also check
 * that a restricted account may deal with the brands concerned.
 */
import type { suggestBrands } from '@/partner/catalogue/brands.api'
import type { BrandListItem, BrandProgramRecord } from '@/partner/catalogue/records'
import {
  actions,
  csvFile,
  daysAgo,
  keepFile,
  page,
  partner,
  refuse,
  relations,
  stamped,
  startExport,
  trusted,
  type PartnerCall,
} from '~sandbox/core'
import { mailReply, settingsOf } from '~sandbox/world/account/settings.records'
import { post } from '~sandbox/world/messaging/chat.records'
import { asHtml } from '~sandbox/world/messaging/documents'
import {
  brandFields,
  catalogue,
  chosen,
  isFree,
  listRow,
  matching,
  sites,
  trackingCodes,
  type Sent,
} from '~sandbox/world/catalogue/catalogue'
import { follows } from '~sandbox/world/catalogue/catalogue.records'
import { creativesOf } from '~sandbox/world/catalogue/creatives'
import { inOrder } from '~sandbox/world/catalogue/filters'
import { offersOf } from './programme-offers'
import { invitationsOf } from './invites'

/** Restricted accounts deal with the brands named to them only. */
function checkFree({ partner: { onlyBrands } }: PartnerCall, ids: number[]) {
  // A missing onlyBrands means no limit. One brand outside the list refuses the whole request, not
  // just that brand.
  if (onlyBrands && ids.some((id) => !onlyBrands.includes(id)))
    refuse(1, 'Your account cannot do this with every one of these brands')
}

/**
 * An empty name is returned as it is, and no file is made. Otherwise the agreement is stored as
 * text without its tags, with a stand-by sentence if nothing remains.
 */
const agreementFile = (name: string, html: string) =>
  name &&
  keepFile(new File([html.replace(/<[^>]+>/g, '') || 'As agreed by e-mail.'], name), `agreements/${name}`)

/**
 * Finds the brand by id if one was sent, otherwise by m_id, and collects what its page shows.
 * Through brand/detail it also runs for a visitor whose partner has only the uid 0, so the code it
 * calls must not count on other partner fields.
 */
function detail(call: PartnerCall) {
  const { input } = call
  const entry = catalogue(call).find(({ brand }) =>
    input.has('id') ? brand.id === input.number('id') : brand.m_id === input.number('m_id'),
  )
  if (!entry) refuse(1, 'This brand does not exist, or has left')
  const { brand, programme, mine } = entry
  // For apply_type declined the channels are narrowed with isFree, the same test that brand/apply
  // uses to decide which may be sent in.
  const all = sites(call, entry, input.text('apply_type') === 'declined' ? isFree : undefined)
  // These two are taken out of the spread because the page wants them in other shapes: the
  // category as a list, the regions under several names.
  const { support_regions, category, ...fields } = brandFields(entry)
  return {
    ...fields,
    ...offersOf(call.world, entry, new URL(call.request.url).origin),
    support_region: support_regions,
    support_regions,
    category: [category],
    cookie_days: programme.cookie_days,
    billing_cycle_unit: programme.billing_cycle_unit,
    product: entry.productCount,
    creatives: creativesOf(call, entry),
    createdtime: String(daysAgo(programme.age).unix()),
    approved_count: mine.filter(({ status }) => status === 'adopt').length,
    site_list: all,
    site_apply_list: all.filter(({ apply_status }) => apply_status),
    site_no_apply_list: all.filter(({ apply_status }) => !apply_status),
    site_is_approved: mine.some(({ status }) => status === 'adopt') ? '1' : '0',
    invitation: invitationsOf(call, entry),
    tracking_code: trackingCodes(entry),
    site_desc_file_name: programme.site_desc_file_name,
    site_desc_file_url: programme.site_desc_file_url,
    program_description:
      programme.description ??
      `<p>${brand.about}</p><p>We look for people who use what they write about: honest reviews, guides and gift lists work best.</p>`,
    attribution: {
      is_link_tracking: programme.is_link_tracking,
      is_coupon_tracking: programme.is_coupon_tracking,
    },
    traffic_geo_name_arr: support_regions,
    traffic_geo_bool: 0,
    keywords: programme.keywords,
    program_agreement: programme.program_agreement,
    program_agreement_file_name: programme.program_agreement_file_name,
    program_agreement_file_url:
      programme.program_agreement_file_url ??
      agreementFile(programme.program_agreement_file_name, programme.program_agreement),
  }
}

export default actions({
  'brand/list': stamped(
    partner<{ data: Sent<BrandListItem>[]; total_size: number } | typeof suggestBrands>((call) => {
      const found = inOrder(matching(call), call.input)
      if (!call.input.flag('is_suggest')) {
        const { data, ...counts } = page(found, call.input)
        return { data: data.map((entry) => listRow(call, entry)), ...counts }
      }
      // Suggestions are the first matches in the chosen order, ten if no page_size is sent,
      // without the counts that the paged list has.
      return found.slice(0, call.input.number('page_size', 10)).map(({ brand, programme, lists }) => ({
        id: String(brand.id),
        m_id: String(brand.m_id),
        sitename: brand.sitename,
        is_my: lists.has('my_brand') ? 1 : 0,
        special_type: brand.special_type.toLowerCase(),
        amazon_country_codes: programme.marketplaces,
      }))
    }),
  ),

  'brand/follow': partner((call) => {
    const { world, partner } = call
    // Brands already followed are left out, so repeating the request adds no second record.
    const fresh = chosen(call).filter(({ lists }) => !lists.has('followed'))
    world.get(follows).push(...fresh.map(({ brand }) => ({ uid: partner.uid, brand: brand.id })))
  }),

  'brand/un_follow': partner((call) => {
    const gone = new Set(chosen(call).map(({ brand }) => brand.id))
    const all = call.world.get(follows)
    const kept = all.filter(({ uid, brand }) => uid !== call.partner.uid || !gone.has(brand))
    // The stored array itself has to be emptied and refilled, because assigning kept to a variable
    // would leave the records unchanged.
    all.splice(0, all.length, ...kept)
  }),

  'brand/download': partner((call) => {
    // Without ids or the flag for all pages, the export takes the whole catalogue.
    const isNamed = call.input.has('ids') || call.input.flag('is_all_page')
    const rows = (isNamed ? chosen(call, 'ids') : catalogue(call)).map(({ brand }) => ({
      id: brand.id,
      sitename: brand.sitename,
      site_url: brand.site_url,
      commission: brand.commission,
    }))
    // With no rows, undefined is passed in place of a file holding nothing.
    startExport(call, 'Brands', rows.length ? csvFile('brands.csv', rows) : undefined)
  }),

  /** Whom a brand invites reads about it before there is an account. */
  'brand/detail': {
    modes: ['partner'],
    run: (call) =>
      call.input.flag('is_invite')
        ? detail({ ...call, partner: { uid: 0 } } as PartnerCall)
        : partner<Sent<BrandProgramRecord>>(detail).run(call),
  },

  'brand/apply': partner((call) => {
    const { world, partner, input } = call
    const asked = input.list('m_ids').map(Number)
    // Numbers that match no entry of the catalogue drop out silently here.
    const wanted = catalogue(call).filter(({ brand }) => asked.includes(brand.m_id))
    // Comes before the first change to the relations, so a refusal leaves them as they were.
    checkFree(
      call,
      wanted.map(({ brand }) => brand.id),
    )
    const all = world.get(relations)
    const isTrusted = (id: number) =>
      world.get(trusted).some(({ brand, uid }) => brand === id && uid === partner.uid)
    const sent = wanted.flatMap((entry) => {
      // Site ids are texts here, while relations keep the channel as a number, hence the
      // conversions below.
      const own = sites(call, entry).filter(({ id }) => input.list('site_ids').includes(id))
      return own.flatMap(({ id }) => {
        const before = entry.mine.find(({ channel }) => channel === Number(id))
        // A channel without a relation can pass this test, so before may be undefined from here
        // on.
        if (!isFree(before)) return []
        // The earlier relation makes way for the new one, so that a channel does not end up with
        // two for the same brand.
        if (before) all.splice(all.indexOf(before), 1)
        // The status depends on the brand and the partner, not on the channel. It is adopt at once
        // if the brand trusts the partner or its settings approve the partner's method, otherwise
        // the application waits as verifing.
        return {
          brand: entry.brand.id,
          channel: Number(id),
          uid: partner.uid,
          status:
            isTrusted(entry.brand.id) || settingsOf(world, entry.brand).approved.includes(partner.method)
              ? ('adopt' as const)
              : ('verifing' as const),
          invited: false,
          message: input.text('content'),
          updated: Math.floor(Date.now() / 1000),
        }
      })
    })
    // A relation is removed only where a new one is returned, so when nothing was sent, nothing
    // was removed either.
    if (!sent.length) refuse(1, 'These channels have applied already')
    all.push(...sent)
    for (const { brand } of wanted) {
      // One mail per brand is enough, since its applications share one status. Two channels sent
      // to one brand give one mail, and a brand where no channel was free gets none.
      const applied = sent.find((one) => one.brand === brand.id)
      if (applied) mailReply(world, brand, partner.uid, applied.status)
    }
  }),

  'message/send': partner((call) => {
    const { world, partner, input } = call
    const entry = catalogue(call).find(({ brand }) => brand.m_id === input.number('m_id'))
    if (!entry) refuse(1, 'This brand does not exist, or has left')
    checkFree(call, [entry.brand.id])
    // The chat keeps the text as HTML, while the mail below carries it as it was typed.
    post(world, entry.brand, partner.uid, 'partner', asHtml(input.text('content')), {
      title: input.text('title'),
    })
    // The mail's host is taken from site_url, which must be a full address, or new URL throws.
    world.mail(`partners@${new URL(entry.brand.site_url).host}`, {
      subject: `${partner.name}: ${input.text('title')}`,
      body: input.text('content'),
    })
  }),
})

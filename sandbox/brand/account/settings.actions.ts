/*
 * Changes a brand's settings, one kind per call. The handler looks the kind up in one of two
 * tables, and the table decides which scope is needed; `opened` checks that scope and hands the
 * change the settings to write into. A change may touch three places: the brand, its own settings,
 * and the programme that partners read, through `tell`. What the change returns becomes the
 * answer.
 */
import type { fetchUsage } from '@/brand/account/details/details.api'
import { actions, brand, checkScope, now, refuse, type BrandCall } from '~sandbox/core'
import { currencies } from '~sandbox/core/lists'
import { rulesOf } from '~sandbox/world/commission/rules.records'
import { asHtml } from '~sandbox/world/messaging/documents'
import { autoApproval, programmeOf, settingsOf } from '~sandbox/world/account/settings.records'
import { MOST_ACCOUNTS, groupUsers } from '~sandbox/world/account/users'

/** The call with the brand's settings as `own`; `tell` changes what partners read of them. */
function opened(call: BrandCall, ...scope: Parameters<typeof checkScope>[1][]) {
  // Checked before any settings are handed out, so a change cannot run without its scope.
  checkScope(call, ...scope)
  return {
    ...call,
    own: settingsOf(call.world, call.brand),
    // For a brand without a programme the changes land in a throwaway object and are lost without
    // an error.
    tell: (changes: object) => Object.assign(programmeOf(call.world, call.brand) ?? {}, changes),
  }
}
/**
 * `text` is the input field named like the setting; changes that need other fields read them from
 * `input`.
 */
type Change = (call: ReturnType<typeof opened>, text: string) => object | void

/**
 * Writes four keys named after `kind`, such as site_desc, site_desc_file_url, site_desc_file_name
 * and site_desc_update_time. Empty text is refused while the object is still being built, so
 * nothing is half written.
 */
function keepDocument({ own, input }: ReturnType<typeof opened>, kind: string, text: string) {
  Object.assign(own.merchant, {
    [kind]: text || refuse(1, 'The text is missing'),
    [`${kind}_file_url`]: input.text('file_url'),
    [`${kind}_file_name`]: input.text('file_name'),
    [`${kind}_update_time`]: now(),
  })
}

/**
 * Settings that need view_account_details. Where partners see the value too, the change writes it
 * to the programme as well; documents are kept as typed in the settings and turned into HTML for
 * the programme.
 */
const ofDetails: Record<string, Change> = {
  sitename: ({ brand }, text) => void (brand.sitename = text || refuse(1, 'The name is missing')),
  logo: ({ brand }, text) => void (brand.logo = text),
  site_url: ({ brand, tell }, site_url) => void tell({ site_url: (brand.site_url = site_url) }),
  site_desc(call, text) {
    keepDocument(call, 'site_desc', text)
    call.tell({
      description: asHtml(text),
      site_desc_file_name: call.input.text('file_name'),
      site_desc_file_url: call.input.text('file_url'),
    })
  },
  program_agreement(call, text) {
    keepDocument(call, 'program_agreement', text)
    call.tell({
      program_agreement: asHtml(text),
      program_agreement_file_name: call.input.text('file_name'),
      program_agreement_file_url: call.input.text('file_url'),
    })
  },
  support_regions({ brand, own, input }) {
    brand.regions = input.list('support_regions')
    own.hasRegions = true
  },
  category_ids({ brand, own, input }) {
    own.categories = input.list('c_category_ids').map(Number)
    // The first category chosen becomes the brand's main one; an empty list leaves the former main
    // one in place.
    brand.category = own.categories[0] ?? brand.category
  },
}

/**
 * Settings that need view_program_settings. A kind listed in both tables would be taken from
 * ofDetails.
 */
const ofProgramme: Record<string, Change> = {
  timezone: ({ brand }, text) => void (brand.timezone = text),
  lock_date: ({ own }, text) => void (own.merchant.preview_lock_date = Number(text)),
  tracking_gap: ({ own, tell }, days) => void tell({ cookie_days: (own.merchant.tracking_gap = days) }),
  currency({ own }, text) {
    const currency =
      currencies.find(({ id }) => id === Number(text)) ?? refuse(1, 'This currency is not known')
    own.currency = currency.simple_name
    return currency
  },
  default_commission({ world, brand, own, input, tell }) {
    const norm = { aff_ba: input.text('aff_ba'), aff_ba_unit: input.text('aff_ba_unit') }
    // ORIC marks a fixed amount per sale; any other unit is treated as a percentage.
    const isFixed = norm.aff_ba_unit === 'ORIC'
    // A brand with a floor takes no fixed amount and no percentage below it: with a floor of 5, 4
    // is refused and 5 passes.
    if (brand.floor && (isFixed || Number(norm.aff_ba) < brand.floor)) refuse(1, 'This commission is too low')
    // The default rule is the one whose id is ten times the brand's, so brand 11843 has rule
    // 118430.
    Object.assign(rulesOf(world, brand).find(({ id }) => id === brand.id * 10) ?? {}, norm)
    own.hasCommission = true
    // Switching back to a percentage clears the fixed rate, while a fixed amount leaves
    // brand.commission at its last percentage.
    own.fixedRate = isFixed ? Number(norm.aff_ba) : undefined
    if (!isFixed) brand.commission = Number(norm.aff_ba)
    // An amount of 12 reads as "USD 12" when fixed in USD, otherwise as "12%". A currency chosen
    // in the settings goes before the brand's own.
    tell({ per_sale: isFixed ? `${own.currency ?? brand.currency} ${norm.aff_ba}` : `${norm.aff_ba}%` })
    return norm
  },
  verify_type({ own, input }) {
    own.approved = input.list('auto_verify_types').map(Number)
    own.merchant.verify_type_modified_time = now()
    return autoApproval(own.approved)
  },
}

/**
 * Builds the handler for either address; a save replaces the whole address rather than merging
 * fields into it.
 */
const addressIn = (kind: 'address' | 'billing') =>
  brand(
    (call) => void (opened(call, 'view_account_details').own[kind] = { ...call.input.fields, a: undefined }),
  )

export default actions({
  'user/updateMerchantInfo': brand<unknown>((call) => {
    // Names both the setting and the input field that holds its value.
    const type = call.input.text('type')
    const change = ofDetails[type] ?? ofProgramme[type] ?? refuse(1, 'There is no such setting')
    return change(
      opened(call, type in ofDetails ? 'view_account_details' : 'view_program_settings'),
      call.input.text(type),
    )
  }),

  'user/updateCommunicationsInfo': brand((call) => {
    // Keywords belong to the account details and are shown to partners. Any other type counts as
    // the mail texts, and all three of those are written on each save.
    const isKeywords = call.input.text('type') === 'keywords'
    const { own, input, tell } = opened(call, isKeywords ? 'view_account_details' : 'view_email_settings')
    if (isKeywords) {
      Object.assign(own, { keywords: input.list('keywords'), keywords_update_time: now() })
      tell({ keywords: own.keywords })
    } else
      for (const kind of ['apply', 'approve', 'declined'])
        own.merchant[`${kind}_mail_content`] = input.text(`${kind}_mail_content`)
  }),

  'user/update_contact_email': brand(
    (call) =>
      void (opened(call, 'view_account_details').own.merchant.contact_email =
        call.input.text('contact_email')),
  ),
  'user/updateAddress': addressIn('address'),
  'user/updateBillingAddress': addressIn('billing'),
  'account/update_order_settings': brand(
    (call) =>
      void (opened(call, 'view_shopify_settings').own.merchant.order_id_display =
        call.input.text('order_id_display')),
  ),

  'user/account_usage': brand<typeof fetchUsage>((call) => ({
    sub_account: { usage: groupUsers(call).length, limit: MOST_ACCOUNTS },
    message: call.brand.isNew ? { usage: 0, limit: -1 } : { usage: 84, limit: 500 },
  })),
})

/*
 * Builds the answer that describes a signed-in brand account, joining the user, the brand in view
 * and that brand's settings. The user's first brand counts as the main one and supplies only the
 * main platform and the billing mid. Flags differ in form from field to field (1 or 0, '1' or '2',
 * 'on' or 'off', true or false), so a new or changed one has to keep the form that its field
 * already has.
 */
import { brands, scopesOf, type Brand, type BrandUser, type World } from '~sandbox/core'
import { currencyOf } from '~sandbox/core/lists'
import { hasCap } from '../ai/media/articles.records'
import { areaCodes } from '../auth/area-codes'
import { lockedOf } from '../billing/prepayments.records'
import { isConnected } from '../integration/setups.records'
import { groupsOf } from './groups.records'
import { autoApproval, categoryLabels, settingsOf } from './settings.records'

/**
 * Stands in when no currency is chosen, so that the answer still holds an object; currency_id is 0
 * then as well.
 */
const NO_CURRENCY = { id: 0, simple_name: '', sign: '' }

/**
 * Also decides is_bulk_update_order in the account answer, where it becomes 1 or 0.
 */
export const takesStatusFiles = ({ platform }: Brand) => platform !== 'shopify'

/** The signed-in brand account, as sign-in and the account request answer it. */
export function brandAccount(world: World, user: BrandUser, brandId: number) {
  const all = world.get(brands)
  // The id must belong to an existing brand; nothing here handles a miss, and the reads below
  // would throw.
  const brand = all.find(({ id }) => id === brandId)!
  // For a user whose first brand is the one in view, both constants hold the same object.
  const main = all.find(({ id }) => id === user.brands[0])!
  const own = settingsOf(world, brand)
  // The brand's own currency, reported as base_currency whatever display currency is chosen below.
  const base = currencyOf(brand.currency)
  // Mixed currency wins over a chosen one: a user with the flag gets MIX even if the brand's
  // settings name EUR. With neither, the value stays falsy and the fallbacks below apply.
  const currency = user.hasMixedCurrency ? currencyOf('MIX') : own.currency && currencyOf(own.currency)
  // In merchant, the stored settings are spread first, so the fields written after them win where
  // names coincide. In norm, a fixed rate replaces the brand's commission and changes the unit: a
  // fixed rate of 5 gives '5' with ORIC, while a commission of 8 without one gives '8' with '%'. A
  // bare brand has no norm until its settings say hasCommission.
  return {
    user: {
      uid: user.uid,
      uname: user.uname,
      email: user.email,
      phone: user.phone,
      area_code: user.area_code,
      area_code_id: areaCodes.find(({ area_code }) => area_code === user.area_code)?.id,
      add_integration: user.is_main,
      is_kestrom: user.isOfKestrom ? 1 : 0,
      is_main: user.is_main,
      is_zelto_sub_account: Boolean(user.isOfZelto),
    },
    merchant: {
      ...own.merchant,
      ...autoApproval(own.approved),
      c_category_ids: own.categories.join(','),
      category_labels: categoryLabels(own.categories),
      email: user.email,
      currency_id: currency ? currency.id : 0,
      id: brand.id,
      m_id: brand.m_id,
      sitename: brand.sitename,
      site_url: brand.site_url,
      logo: brand.logo,
      program_level: 100,
      program_status: brand.program_status,
      status: brand.isUnverified ? '1' : '2',
      currency: currency || NO_CURRENCY,
      special_type: brand.special_type || 'DTC',
      timezone: brand.timezone,
      brand_type: { type: brand.platform, main_type: main.platform, pay_type: brand.platform },
      is_bw: Boolean(brand.isCoBranded),
      is_bulk_update_order: Number(takesStatusFiles(brand)),
      cpc_open: brand.paysPerClick ? 1 : 0,
      is_only_amazon: brand.special_type === 'AMAZON',
      is_amazon_associate_extra: Boolean(user.isAssociateExtra),
      amazon_sp_api_switch: brand.special_type === 'AMAZON' ? 'on' : 'off',
      can_add_product: !brand.special_type,
      balance_amount: brand.balance.toFixed(2),
      prepaid_locked: lockedOf(world, brand.id),
      show_guide_doc: true,
      show_acc_upload: brand.special_type === 'AMAZON',
      show_menu_guide: user.isInformed ? 1 : 0,
    },
    permissions: scopesOf(user, brand.id).join(','),
    base_currency: {
      symbol: base.sign,
      currency: base.simple_name,
      has_base_currency: brand.currency !== 'USD',
    },
    billing_info: { ...own.billing, mid: main.m_id },
    address_info: own.address,
    keywords: own.keywords,
    keywords_update_time: own.keywords_update_time,
    group_info: { shopify_other_payment: '0' },
    group_list: groupsOf(world, brand.id),
    email_settings: { email: own.mailbox },
    norm:
      brand.isBare && !own.hasCommission
        ? undefined
        : {
            aff_ba: String(own.fixedRate ?? brand.commission),
            aff_ba_unit: own.fixedRate === undefined ? '%' : 'ORIC',
          },
    global_commission_rule: brand.floor ? { aff_ba: String(brand.floor) } : undefined,
    has_acc_sub_account_auth: Boolean(brand.hasSubAccounts),
    support_regions: brand.regions,
    has_cap: hasCap(brand),
    has_brand_authorization: isConnected(world, brand),
    is_show_wechat: false,
    show_notice_lost_order: user.isInformed || (brand.special_type === 'AMAZON' && !brand.isNew) ? 1 : 0,
  }
}

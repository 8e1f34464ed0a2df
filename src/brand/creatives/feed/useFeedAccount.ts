/*
 * Derives from the account details which feed actions are shown. The flags made here are computed,
 * so they follow a change of accountDetails; isZeltoAccount and isChildBrandShopify pass through
 * as they came.
 */
import { computed } from 'vue'
import { isSet } from '@/core/session/records'
import { useBrandGlobal } from '@/shared/global/useBrandGlobal'

/**
 * AMAZON is looked for first, so a type that names both shops is 'AMZ'. An empty type stays '',
 * which sells reads as no limit; any other text is 'DTC'.
 */
function feedMenuType(specialType = '') {
  const type = specialType.toUpperCase()
  if (type.includes('AMAZON')) return 'AMZ'
  return type.includes('WALMART') ? 'WMT' : type && 'DTC'
}

/** What the kind of account decides about its feed. */
export function useFeedAccount() {
  const { accountDetails, isZeltoAccount, isChildBrandShopify } = useBrandGlobal()
  const merchant = computed(() => accountDetails.value.merchant)
  const amazonExtra = computed(() => isSet(merchant.value.is_amazon_associate_extra))
  /** A brand of no special type is offered everything. */
  const sells = (type: string) => ['', type].includes(feedMenuType(merchant.value.special_type ?? ''))
  return {
    amazonExtra,
    isZeltoAccount,
    isChildBrandShopify,
    showAmazonProductSettings: computed(() => sells('AMZ') && !amazonExtra.value),
    showDtcProductActions: computed(
      () => sells('DTC') && (isSet(merchant.value.can_add_product) || amazonExtra.value),
    ),
    showWalmartSync: computed(() => sells('WMT')),
    hasBrandAuthorization: computed(() => isSet(accountDetails.value.has_brand_authorization)),
    canShowPromoLink: computed(() => merchant.value.program_status > 0),
  }
}

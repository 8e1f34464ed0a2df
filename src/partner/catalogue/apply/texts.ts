import { defineTexts } from '@/core/i18n/texts'

/** Partners see English only. */
export const t = defineTexts({
  APPLY_MODAL_BRANDS: 'Brands',
  APPLY_MODAL_REMOVE: 'Leave out {name}',
  APPLY_MODAL_TITLE: 'Apply to {0} brands',
  APPLY_MODAL_TITLE0: 'Apply to {0}',
})

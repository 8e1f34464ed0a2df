import { shallowRef } from 'vue'
import { keepCarried, readCarried } from '@/core/pages/carried'
import { sameId } from '@/core/session/records'
import type { BrandSuggestion } from '../brands.api'

/** A chosen brand is searched by its merchant's id, since names are not unique; people go on reading its name. */
export const chosenBrand =
  shallowRef<Pick<BrandSuggestion, 'm_id' | 'sitename' | 'special_type' | 'amazon_country_codes'>>()

export const brandOfSearch = (word: string) =>
  chosenBrand.value && sameId(chosenBrand.value.m_id, word) ? chosenBrand.value : undefined
export const nameOfSearch = (word: string) => brandOfSearch(word)?.sitename ?? word

/** Leaves the chosen brand in the open page's history entry, where a reload finds it. */
export function keepChosenBrand() {
  const kept = readCarried<string>('searchedBrand')
  if (kept) chosenBrand.value ??= JSON.parse(kept)
  const { m_id, sitename, special_type, amazon_country_codes } = chosenBrand.value ?? {}
  if (m_id)
    keepCarried({ searchedBrand: JSON.stringify({ m_id, sitename, special_type, amazon_country_codes }) })
}

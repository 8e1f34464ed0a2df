import { shallowRef } from 'vue'
import { keepCarried, readCarried } from '@/core/pages/carried'
import { sameId } from '@/core/session/records'
import type { Brand } from '../records'

/** A chosen brand is searched by its merchant's id, since names are not unique; people go on reading its name. */
export const chosenBrand = shallowRef<Pick<Brand, 'm_id' | 'sitename'>>()

export const nameOfSearch = (word: string) =>
  chosenBrand.value && sameId(chosenBrand.value.m_id, word) ? chosenBrand.value.sitename : word

/** The name is left in the open page's entry, where a reload finds it. */
export function keepChosenBrand() {
  const m_id = readCarried<string>('searchedId')
  if (m_id) chosenBrand.value ??= { m_id, sitename: readCarried<string>('searchedName')! }
  if (chosenBrand.value)
    keepCarried({ searchedId: chosenBrand.value.m_id, searchedName: chosenBrand.value.sitename })
}

/*
 * Fetches the lists of categories, countries and promotional methods from which a channel's
 * description is chosen.
 */
import { ApiClient } from '@/core/api'
import type { Id } from '@/core/session/records'
import type { Continent } from './CustomerCountry.vue'

export interface MediaCategory {
  id: Id
  en_title: string
  /**
   * Categories nest to any depth; code that walks them must allow for its absence.
   */
  children?: MediaCategory[]
}

/** The lists that a channel is described with. */
export interface RegConfig {
  media_categories: MediaCategory[]
  country: { id: Id; name_en: string; continent: string }[]
  countries_area: Continent[]
  promotional_methods: { id: Id; en_title: string }[]
}

export const getRegConfig = () => ApiClient.get<RegConfig>('/api_admin.php?a=reg/config')

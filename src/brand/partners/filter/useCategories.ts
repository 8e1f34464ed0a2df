/*
 * Asks for the categories of one type as soon as it is called, and hands out both the sorted tree
 * and the request's state, which fits a filter section's `source`. Until an answer is there the
 * tree is empty.
 */
import { computed } from 'vue'
import { sayFailure, useLoad } from '@/core/api'
import { useInSight } from '@/core/inSight'
import { useForceLangDataReload } from '@/core/language/useForceLangDataReload'
import { listCategories } from '../partners.api'
import { categoryTree } from './sections'

/** What partners write about, to be chosen from. */
export function useCategories(type: Parameters<typeof listCategories>[0]) {
  const isInSight = useInSight()
  const { load, ...source } = useLoad(listCategories)
  async function fetchCategories() {
    const answer = await load(type)
    // The failure remains in `source` either way; it is only said aloud while `isInSight` holds.
    if (answer && !answer.ok && isInSight.value) sayFailure(answer)
  }
  void fetchCategories()
  useForceLangDataReload(fetchCategories)
  return { categories: computed(() => categoryTree(source.data.value ?? [])), source }
}

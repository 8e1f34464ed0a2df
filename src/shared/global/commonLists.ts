import { $i18n } from '@/core/i18n/texts'
import {
  type Category,
  type CommonConfig,
  type Id,
  type PromotionMethod,
  sameId,
} from '@/core/session/records'

/** "MIX" stands for several currencies: nobody can choose it, but what is on it (by id or code) still shows it. */
export const currenciesToPick = <T extends { id: Id; simple_name: string }>(
  currencies: T[],
  present?: Id | null,
) =>
  currencies.filter(
    ({ id, simple_name }) => simple_name !== 'MIX' || present === 'MIX' || sameId(id, present),
  )

export const methodName = ({ id, title, en_title, en_name }: PromotionMethod) =>
  ($i18n.locale === 'zh' && title) || en_title || en_name || String(id)

/** The categories in two levels, whether they come nested or flat, each with its label as `en_title`. */
export function categoryTree({ unified_categories, categories_tree = [] }: CommonConfig) {
  const all = unified_categories ?? categories_tree
  const grown = (category: Category): Category => ({
    ...category,
    en_title: category.en_title || category.en_name || category.name || String(category.id),
    children: (category.children ?? all.filter(({ pid }) => sameId(pid || null, category.id))).map(grown),
  })
  return all.filter(({ pid }) => !Number(pid)).map(grown)
}

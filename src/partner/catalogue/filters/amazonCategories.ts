import { type Id, sameId } from '@/core/session/records'
import type { AmazonCategory } from '@/shared/selectors/AmazonCategoryList.vue'

/** From the root down to a category; ids come as numbers or texts. */
export function pathTo(list: AmazonCategory[], id: Id): AmazonCategory[] {
  for (const category of list) {
    if (sameId(category.id, id)) return [category]
    const rest = pathTo(category.children ?? [], id)
    if (rest.length) return [category, ...rest]
  }
  return []
}

/** The way down to a category and what lies right below it; the whole tree when it isn't there. */
export function buildDisplayList(tree: AmazonCategory[], id: Id): AmazonCategory[] {
  const path = pathTo(tree, id)
  const chosen = path.pop()
  if (!chosen) return tree
  const below = chosen.children?.map(({ id, category_name }) => ({ id, category_name }))
  return [
    path.reduceRight((child, parent) => ({ ...parent, children: [child] }), { ...chosen, children: below }),
  ]
}

/** A category that fits stays with all it holds, any other with what fits in it. */
export function applySearch(list: AmazonCategory[], search: string): AmazonCategory[] {
  return list.flatMap((category) => {
    if (category.category_name.toLowerCase().includes(search.toLowerCase())) return category
    const children = applySearch(category.children ?? [], search)
    return children.length ? { ...category, children } : []
  })
}

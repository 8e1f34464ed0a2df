import { type Id, sameId } from '@/core/session/records'
import { type CategoryOption, nameOf } from '@/shared/selectors/categories'

/** The server's list names each child once more beside its parent. */
export function topCategories(all: CategoryOption[]) {
  const children = new Set(all.flatMap(({ children }) => children ?? []).map(({ id }) => String(id)))
  return all.filter(({ id }) => !children.has(String(id)))
}

/** A category chosen whole stands alone; otherwise each chosen child stands after it. */
export function categoryLabels(categories: CategoryOption[], ids: Id[]) {
  const isChosen = ({ id }: CategoryOption) => ids.some((one) => sameId(one, id))
  return categories.flatMap((parent) =>
    isChosen(parent)
      ? nameOf(parent)
      : (parent.children ?? []).filter(isChosen).map((child) => `${nameOf(parent)} > ${nameOf(child)}`),
  )
}

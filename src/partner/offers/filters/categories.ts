import type { Category, Id } from '@/core/session/records'
import { type FilterNode, tickedIn } from '@/shared/selectors/tree'

const nodeOf = ({ id, en_title, name }: Category, children: FilterNode[] = []) => ({
  id,
  name: en_title ?? name,
  children,
})

/** Two levels, without what has no products. */
export const shownTree = (categories: Category[]): FilterNode[] =>
  categories
    .map((parent) =>
      nodeOf(
        parent,
        parent.children?.filter(({ all_num }) => Number(all_num) !== 0).map((child) => nodeOf(child)),
      ),
    )
    .filter(({ children }) => children.length)

export const tickedGroups = (categories: Category[], ticked: Id[]) =>
  shownTree(categories)
    .map((group) => ({ group, ...tickedIn(group, new Set(ticked)) }))
    .filter(({ leaves }) => leaves.length)

/** A parent that is ticked whole goes with all its children, also those that aren't shown. */
export const categoryIds = (categories: Category[], ticked: Id[]) =>
  tickedGroups(categories, ticked)
    .flatMap<{ id: Id }>(({ group, leaves, isWhole }) =>
      isWhole ? [group, ...categories.find(({ id }) => id === group.id)!.children!] : leaves,
    )
    .map(({ id }) => id)

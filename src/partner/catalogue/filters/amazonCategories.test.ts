/*
 * Checks the cut-down trees shown for a chosen category and for a search, comparing them as short
 * texts.
 */
import { expect, it } from 'vitest'
import type { AmazonCategory } from '@/shared/selectors/AmazonCategoryList.vue'
import { applySearch, buildDisplayList } from './amazonCategories'

const category = (id: number | string, category_name: string, ...children: AmazonCategory[]) => ({
  id,
  category_name,
  children,
})
const top = [
  category(1, 'Kitchen', category(5, 'Knives', category(7, 'Bread knives', category(8, 'Left-handed')))),
  category(2, 'Garden', category(6, 'Spades')),
]
const tree = [category('0', 'All', ...top)]
/**
 * Writes a tree on one line, as in 'Garden(Spades)', with children in brackets.
 */
const drawn = (list: AmazonCategory[] = []): string =>
  list
    .map(({ category_name, children }) => `${category_name}${children?.length ? `(${drawn(children)})` : ''}`)
    .join(' ')

// Category 5 is given as a text though its id is a number. Garden and the level below 'Bread
// knives' are gone; 99 is unknown, so the whole tree returns.
it.each([
  ['0', 'All(Kitchen Garden)'],
  ['5', 'All(Kitchen(Knives(Bread knives)))'],
  [7, 'All(Kitchen(Knives(Bread knives(Left-handed))))'],
  [99, 'All(Kitchen(Knives(Bread knives(Left-handed))) Garden(Spades))'],
])('leads from the top to category %s and one level on', (id, path) => {
  expect(drawn(buildDisplayList(tree, id))).toBe(path)
})

// 'KNIVES' fits 'Knives' first, which keeps everything below it.
it.each([
  ['KNIVES', 'Kitchen(Knives(Bread knives(Left-handed)))'],
  ['spad', 'Garden(Spades)'],
  ['lamp', ''],
])('finds "%s" at any depth', (word, found) => {
  expect(drawn(applySearch(top, word))).toBe(found)
})

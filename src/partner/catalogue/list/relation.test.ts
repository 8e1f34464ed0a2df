/*
 * Pins the precedence among a brand's relations: one in "my_brand" stays so even in the list
 * "declined", and "all" by itself names no relation.
 */
import { expect, it } from 'vitest'
import { relationOf } from './relation'

it.each([
  [['applied', 'followed'], 'all', 'applied'],
  [['new'], 'all', 'new'],
  [['my_brand', 'declined'], 'declined', 'my_brand'],
  [['followed', 'declined'], 'declined', 'followed'],
  [['my_brand'], 'new', 'my_brand'],
  [[], 'suspended', 'suspended'],
  [[], 'all', undefined],
])('a brand in the lists %j is, in the list "%s", %s', (brand_list_type, listType, relation) => {
  expect(relationOf({ brand_list_type }, listType)).toBe(relation)
})

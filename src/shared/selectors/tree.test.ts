/*
 * Checks the tree behind the filters, first as plain functions and then through a mounted
 * `FilterTree`, on one small tree of three levels.
 */
import { mount } from '@vue/test-utils'
import { ElCheckbox, ElInput } from 'element-plus'
import { expect, it } from 'vitest'
import FilterTree from './FilterTree.vue'
import { type FilterNode, collectTreeLabels, tickedKeys, toIdList } from './tree'

const node = (id: number, name: string, ...children: FilterNode[]) => ({ id, name, children })
const tree = [
  node(1, 'Home', node(2, 'Kitchen', node(3, 'Pans'), node(4, 'Knives')), node(5, 'Garden')),
  node(6, 'Toys'),
]

// Only ticks on leaves count. With 3 and 4 ticked, group 2 is whole but group 1 still lacks 5; a
// tick on 1 itself names nothing.
it.each([
  [[3], '3'],
  [[3, 4], '2,3,4'],
  [[3, 4, 5, 6], '1,2,3,4,5,6'],
  [[1], ''],
])('names a group only when all its leaves are ticked: %j', (ticks, keys) => {
  expect(tickedKeys(tree, new Set(ticks))).toBe(keys)
})

it('finds the names below the ids of a filter, however these are written', () => {
  // The empty piece between the commas is dropped, and 99 matches no node.
  expect([...collectTreeLabels(tree, toIdList('2,,6,99'))]).toEqual(['Kitchen', 'Pans', 'Knives', 'Toys'])
})

it('opens the way to what is searched for, and ticks a group with all it holds', async () => {
  const box = mount(FilterTree, {
    global: { components: { ElCheckbox, ElInput } },
    props: { tree, placeholder: '', modelValue: new Set<number>(), search: 'pan' },
  })
  expect(box.findAll('label').map((line) => line.text())).toEqual(['Home', 'Kitchen', 'Pans'])
  // Index 1 is `Kitchen`. Its tick takes in 4 as well, although the search hides `Knives`.
  await box.findAll('input[type=checkbox]')[1]!.setValue(true)
  expect(box.emitted('update:modelValue')).toEqual([[new Set([3, 4])]])
})

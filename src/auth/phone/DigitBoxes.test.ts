/*
 * Mounts the digit boxes under a small parent and checks that typing, pasting, erasing and
 * clearing keep the bound code, the text in the boxes and the focus in step. Each test calls
 * `open` for its own mount and for helpers that read the boxes or paste into them.
 */
import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { nextTick, ref } from 'vue'
import DigitBoxes from './DigitBoxes.vue'

function open(length = 4) {
  const code = ref('')
  // An element can take the focus only inside the document, hence `attachTo`; `focused` depends on
  // it.
  const view = mount(
    {
      components: { DigitBoxes },
      setup: () => ({ code, length }),
      template: '<DigitBoxes v-model="code" label="Code" :length />',
    },
    { attachTo: document.body },
  )
  const boxes = view.findAll('input')
  return {
    code,
    boxes,
    values: () => boxes.map(({ element }) => element.value).join('|'),
    // Gives the index of the focused box, or -1 when none has the focus.
    focused: () => boxes.findIndex(({ element }) => element === document.activeElement),
    paste: (text: string) => boxes[2]!.trigger('paste', { clipboardData: { getData: () => text } }),
  }
}

// `12-34 56` has six digits for four boxes: the last two are dropped and the focus ends on the
// last box, index 3.
it.each([
  ['a1b2c3', '123', 3],
  ['12-34 56', '1234', 3],
])('spreads a pasted %s from the first box on', async (text, expected, focus) => {
  const { code, focused, paste } = open()
  await paste(text)
  expect(code.value).toBe(expected)
  expect(focused()).toBe(focus)
})

it('keeps what is there when nothing useful is pasted or typed', async () => {
  const { code, boxes, paste, values } = open()
  await paste('12')
  await paste('none')
  await boxes[0]!.setValue('x')
  await nextTick()
  expect(code.value).toBe('12')
  expect(values()).toBe('1|2||')
})

it('moves on while typing and back while erasing', async () => {
  const { code, boxes, focused, values } = open()
  await boxes[0]!.setValue('7')
  await boxes[1]!.setValue('8')
  expect(focused()).toBe(2)
  // The third box is still empty, so Backspace there erases the 8 in the second box and moves the
  // focus to it.
  await boxes[2]!.trigger('keydown', { key: 'Backspace' })
  expect([values(), focused()]).toEqual(['7|||', 1])
  // A second digit in a filled box replaces the first, so `75` leaves 5.
  await boxes[0]!.setValue('75')
  expect(code.value).toBe('5')
})

it('takes a whole code that the phone puts into one box, and empties when told to', async () => {
  const { code, boxes, values } = open()
  await boxes[0]!.setValue('4821')
  expect(code.value).toBe('4821')
  code.value = ''
  await nextTick()
  expect(values()).toBe('|||')
})

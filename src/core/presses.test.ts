import { expect, it, vi } from 'vitest'
import { ignoreStrayPresses } from './presses'

vi.useFakeTimers({ toFake: ['performance'] })
ignoreStrayPresses()

const first = { pointerType: 'touch', detail: 1, clientX: 100, clientY: 500 }

it.each([
  ['a finger pays in the question that has just opened', 'other', {}, 300, false],
  [
    "a mouse's double click deletes the next row too",
    'other',
    { pointerType: 'mouse', detail: 2 },
    300,
    false,
  ],
  ['a finger presses on', 'first', {}, 300, true],
  ['a finger presses elsewhere', 'other', { clientX: 140 }, 300, true],
  ['a finger takes its time', 'other', {}, 600, true],
  ['a mouse clicks twice, each time once', 'other', { pointerType: 'mouse' }, 300, true],
  ['a key presses what has the focus', 'other', { pointerType: '', detail: 0 }, 300, true],
  ['a label presses its control along with itself', 'other', {}, 0, true],
])('%s', (_, hit, how, pause, isPressed) => {
  document.body.innerHTML = '<button id="first">Pay</button><button id="other">Pay $249.50</button>'
  const pressed: string[] = []
  document.body.onclick = ({ target }) => pressed.push((target as Element).id)
  const send = (type: string, id: string, given: PointerEventInit) =>
    document.getElementById(id)!.dispatchEvent(new PointerEvent(type, { ...given, bubbles: true }))
  vi.advanceTimersByTime(1000)
  send('pointerdown', 'first', first)
  send('click', 'first', first)
  vi.advanceTimersByTime(pause)
  const second = { ...first, ...how }
  if (pause && second.detail) send('pointerdown', hit, second)
  send('click', hit, second)
  expect(pressed).toEqual(isPressed ? ['first', hit] : ['first'])
})

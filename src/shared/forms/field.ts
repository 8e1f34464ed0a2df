import { isNativeApp } from '@/core/native'

/** What every field takes; `v-bind="form.field(path)"` gives it `error`, `formId` and `onLeave`. */
export interface FieldProps {
  title?: string
  /** Behind a help mark at the title. */
  tip?: string
  /** Below the control, while nothing is wrong. */
  hint?: string
  /** Empty while all is well. */
  error?: string
  formId?: string
  onLeave?: () => void
}

const GROUP = '[role="radiogroup"], [role="group"]'
const INPUT = 'input:not([type="hidden"]), textarea, select, [contenteditable="true"]'

/** What the field's title and message speak of. */
export const controlIn = (field: Element) =>
  field.querySelector<HTMLElement>(`${GROUP}, ${INPUT}`) ?? field.querySelector<HTMLElement>('button')

export const isGroup = (control: Element) => control.matches(`${GROUP}, [contenteditable]`)

/** Brings a form's first wrong field into sight; false if none is drawn. */
export function showFirstProblem(formId: string) {
  const field = [...document.querySelectorAll(`[data-form="${formId}"].is-bad`)].find(
    (one) => one.getClientRects().length,
  )
  if (!field) return false
  const control = field.querySelector<HTMLElement>('[aria-invalid="true"]')
  const target = control?.matches(GROUP) ? control.querySelector<HTMLElement>('input, button') : control
  target?.focus({ preventScroll: true })
  field.scrollIntoView({ block: 'nearest' })
  return true
}

let isPressed = false
addEventListener('mousedown', () => (isPressed = true), true)
for (const end of ['mouseup', 'dragend']) addEventListener(end, () => (isPressed = false), true)

/** For what would move the page: a press that is under way first becomes a click where it began. */
export function afterPress(move: () => void) {
  if (isPressed) addEventListener('mouseup', () => setTimeout(move), { once: true, capture: true })
  else move()
}

/** For a link in a form: it opens a new tab, so that nothing typed is lost. The phone app has none. */
export const besideForm = () => (isNativeApp() ? {} : { target: '_blank' })

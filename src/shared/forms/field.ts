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

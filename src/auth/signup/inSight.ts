import { nextTick } from 'vue'

/** The next step begins in sight, however far the one before was scrolled. */
export function showTop(element: HTMLElement | null) {
  if (element && element.getBoundingClientRect().top < 0) element.scrollIntoView()
}

/** Who sends a form comes to the first field that isn't right yet. */
export async function showProblem({ target }: Event) {
  await nextTick()
  ;(target as HTMLElement).querySelector<HTMLElement>('.is-bad :is(input, textarea)')?.focus()
}

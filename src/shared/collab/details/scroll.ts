/** Brings a card of the page into sight, and the keyboard with it. */
export function scrollToCard(id: string) {
  const card = document.getElementById(id)
  const isCalm = matchMedia('(prefers-reduced-motion: reduce)').matches
  card?.focus({ preventScroll: true })
  card?.scrollIntoView({ behavior: isCalm ? 'auto' : 'smooth', block: 'start' })
}

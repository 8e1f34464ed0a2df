/**
 * Plays the card provider's script: a field for the number, which stays in here.
 * 4242 4242 4242 4242 is good, 4000 0000 0000 0002 is refused at once, 4000 0000 0000 0341 is declined when it pays,
 * and 4000 0025 0000 3155 wants a code.
 */
const usedSecrets = new Set()

function cardElement() {
  const field = Object.assign(document.createElement('input'), {
    placeholder: '4242 4242 4242 4242',
    inputMode: 'numeric',
  })
  field.setAttribute('aria-label', 'Card number')
  field.style.cssText = 'width: 100%; padding: 0; border: 0; font: inherit'
  return {
    field,
    on: (_, say) => field.addEventListener('input', () => say({ empty: !field.value })),
    mount: (place) => place.append(field),
    destroy: () => field.remove(),
  }
}

window.Stripe = () => ({
  elements: () => ({ create: cardElement }),
  async confirmCardSetup(secret, { payment_method: { card, billing_details } }) {
    const number = card.field.value.replaceAll(' ', '')
    const message =
      (usedSecrets.has(secret) && 'This set-up has succeeded already.') ||
      (!/^\d{16}$/.test(number) && 'Your card number is incomplete.') ||
      (number.endsWith('0002') && 'Your card was refused.')
    if (message) return { error: { message } }
    usedSecrets.add(secret)
    return { setupIntent: { payment_method: `pm_${secret}_${number.slice(-4)}_${billing_details.name}` } }
  },
})

/*
 * Draws invoices into one PDF, with the facts first and the sums below them.
 */
import { jsPDF } from 'jspdf'
import { transactionFee } from './checkout'

export interface Invoice {
  title: string
  facts: Record<string, string | number>
  amount: number
  currency: string
}

/** A page for each invoice. */
export function invoiceFile(invoices: Invoice[], withFee = false) {
  const pdf = new jsPDF()
  invoices.forEach(({ title, facts, amount, currency }, place) => {
    // A new jsPDF document already has its first page, so adding one for the first invoice would
    // leave a blank sheet.
    if (place) pdf.addPage()
    // With the fee, 200 gives a fee of 9.98 and a total of 209.98. Without it the fee line is left
    // out and the total equals the amount.
    const fee = withFee ? transactionFee(amount) : 0
    const money = (value: number) => `${currency} ${value.toFixed(2)}`
    const lines = {
      ...facts,
      Amount: money(amount),
      ...(withFee && { 'Transaction fee': money(fee) }),
      Total: money(amount + fee),
    }
    pdf.setFontSize(20).text(title, 20, 30)
    pdf.setFontSize(11).text(
      Object.entries(lines).map(([name, value]) => `${name}: ${value}`),
      20,
      45,
      { lineHeightFactor: 1.8 },
    )
  })
  return new File([pdf.output('arraybuffer')], 'invoices.pdf', { type: 'application/pdf' })
}

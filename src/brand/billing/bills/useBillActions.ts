/*
 * Gives the tables of bills and prepayments their row actions: naming the brand, paying, opening
 * details and saving an invoice. The brand is looked up in the session's store, which also
 * receives the payment to be made. Invoices share one action, so its busy state covers whichever
 * row asked.
 */
import { useAction } from '@/core/api'
import { inZone } from '@/core/dates'
import { downFile } from '@/core/saveFile'
import { type PayInfo, useBrandStore } from '@/core/session/brandStore'
import { type Id, sameId } from '@/core/session/records'
import { ensurePaymentAllowed } from '@/shared/global/appPaymentGuard'
import type { PageRequest } from '@/shared/global/brandPages'
import { useBrandGlobal } from '@/shared/global/useBrandGlobal'
import { fetchInvoice } from './bills.api'

/** What the rows of both tables do. */
export function useBillActions() {
  const store = useBrandStore()
  const { alertNotAuthErrorAsync } = useBrandGlobal()
  // The given id may be either of a brand's two ids; prepayment rows, for one, carry `m_id`.
  const brandOf = (id?: Id) => store.merchants.find((brand) => sameId(brand.id, id) || sameId(brand.m_id, id))
  const invoice = useAction(fetchInvoice)

  return {
    brandName: (id?: Id) => brandOf(id)?.sitename ?? id,
    pay(payment: PayInfo) {
      // When the guard refuses, the store's payment is left as it was.
      if (ensurePaymentAllowed()) store.payInfo = payment
    },
    /** In a new tab, as the row's brand. The support report is the group's, and names no right. */
    open: (page: PageRequest, brand?: Id) =>
      alertNotAuthErrorAsync({
        ...page,
        id: brandOf(brand)?.id ?? brand,
        changeBrand: Boolean(page.scope),
        openInNewTab: true,
      }),
    isFetching: invoice.busy,
    // `title` serves the file name alone; the remaining arguments go to fetchInvoice unchanged.
    async saveInvoice(title: string, ...asked: Parameters<typeof fetchInvoice>) {
      const answer = await invoice.run(...asked)
      // Covers a refusal as well as a run that gives no answer, so nothing is saved without a
      // file.
      if (!answer?.ok) return
      const name = `${title}_${inZone().local().format('YYYYMMDD_hhmmss')}.pdf`
      await downFile(name, answer.data.blob, 'application/pdf;charset=utf-8')
    },
  }
}

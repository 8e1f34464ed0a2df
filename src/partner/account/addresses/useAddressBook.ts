/*
 * Keeps which address dialog is open and for which address, and runs the changes. A successful
 * change shows a toast, closes the dialog and calls `reload`.
 */
import { reactive, ref } from 'vue'
import { type Answer, useAction } from '@/core/api'
import type { Id } from '@/core/session/records'
import { toast } from '@/core/toast'
import { type ShippingAddress, removeAddress, setDefaultAddress } from './addresses.api'
import { t } from './texts'

/** What can be done to the addresses of a list; `<AddressDialogs :book>` asks and edits. */
export function useAddressBook(reload: () => unknown) {
  const shown = ref<'form' | 'removal'>()
  const chosen = ref<ShippingAddress>()
  function show(dialog: typeof shown.value, address?: ShippingAddress) {
    // Without an address this clears the last one, so the form is for a new address.
    chosen.value = address
    shown.value = dialog
  }
  const close = () => void (shown.value = undefined)

  const { busy, run } = useAction((request: (id: Id) => Promise<Answer<unknown>>, id: Id) => request(id))
  async function change(...what: Parameters<typeof run>) {
    const answer = await run(...what)
    // After a failure the dialog stays open and the list isn't reloaded.
    if (!answer?.ok) return
    toast.success(answer.message || t('ALL_SUCCESS'))
    close()
    reload()
  }
  const makeDefault = ({ id }: ShippingAddress) => change(setDefaultAddress, id)
  // Needs an address, so `show('removal', address)` has to come first.
  const remove = () => change(removeAddress, chosen.value!.id)

  // `reactive` unwraps the refs: users read `book.shown`, without `.value`.
  return reactive({ shown, chosen, busy, show, close, reload, makeDefault, remove })
}

import { leaveFor } from '@/core/links'
import { toast } from '@/core/toast'
import type { Block } from '../networks/portal'
import { t } from '../texts'

let messageShown = false

/** Gives back the reason. Once a load it is said in a toast too, after which the publisher is led back. */
export function sayBlock({ reason, wayBack }: Block) {
  const isIncomplete = reason === 'incomplete'
  const text = t(isIncomplete ? 'PORTAL_LINK_INCOMPLETE' : 'PRODUCTS_AID_TIP')
  if (!messageShown) toast[isIncomplete ? 'error' : 'warning'](text, { onClose: () => leaveFor(wayBack) })
  messageShown = true
  return text
}

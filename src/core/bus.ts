import mitt from 'mitt'
import { onScopeDispose } from 'vue'
import type { ApiResponse } from './answer'
import { useInSight } from './inSight'
import type { Id } from './session/records'

/** Events between screens that don't know each other; each carries what its type says. */
export type BusEvents = {
  /** Another site's page, to be shown in the phone's frame. */
  'open-inapp-link': { url: string; title: string }
  /** A picture was pressed long where the phone can keep it. */
  'open-save-image-sheet': { url: string }
  /** What the phone's header calls the page in sight; an empty text gives it back its usual title. */
  'set-app-page-title': string
  /** Somebody pulled the page down on a phone, or is online again: what is shown asks for its data again. */
  'native-pull-refresh': void
  /** A notification has led to another brand: the frame asks for its news as after a pull. */
  'native-soft-refresh': void
  /** The phone's Back key, while nothing lies over the page; whoever has a way back of its own says so. */
  'native-back': { isHandled: boolean }
  /** A partner became something else to the brand: lists and pages that show partners load again. */
  'refresh-partner-list': void
  /** Somebody was invited: lists of those who can be found load again. */
  'refresh-discovery-list': void
  /** A brand wrote to a partner outside the chat: its conversations load again. */
  'message-sent': void
  /** A payment was settled in the pay dialog; the store's `payInfo` still says which. */
  'pay-api-success': ApiResponse
  /** A payment got no answer, and may have been made. */
  'pay-api-unanswered': void
  /** A brand follows a channel, or a person by user id, or no longer does; `follow` is as it was before. */
  'fresh-follow': { id: Id; follow: boolean; isPerson?: boolean }
  /** A partner applied from a product: lists of products load again. */
  'product-refresh': void
  /** A partner sent a proposal for a campaign: a kept list of campaigns loads again when it is shown. */
  'proposal-sent': void
  /** What the server holds of a product's heart, for every other place that shows the product. */
  'product-favorite': { id: Id; is_favorite: boolean; favorite_num: Id }
  /** What a partner looks for among the brands: a word, nothing any more, or a brand that was suggested. */
  searchMsg: string | { searchValue: string; amazonCountryCodes: string[]; specialType: string }
}

export const $bus = mitt<BusEvents>()

/** Listens for as long as the component lives. */
export function onBus<Name extends keyof BusEvents>(event: Name, listen: (news: BusEvents[Name]) => unknown) {
  $bus.on(event, listen)
  onScopeDispose(() => $bus.off(event, listen))
}

/** A kept page answers a pull only while it is in sight. */
export function onPull(load: () => unknown) {
  const isInSight = useInSight()
  onBus('native-pull-refresh', () => isInSight.value && load())
}

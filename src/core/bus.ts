import mitt from 'mitt'
import { onScopeDispose } from 'vue'

/** Events between screens that don't know each other; each carries what its type says. */
export type BusEvents = {
  'force-lang-reload': string
  'force-brand-reload': void
  /** Another site's page, to be shown in the phone's frame. */
  'open-inapp-link': { url: string; title: string }
  /** Somebody pulled the page down in the phone app: what is shown asks for its data again. */
  'native-pull-refresh': void
}

export const $bus = mitt<BusEvents>()

/** Listens for as long as the component lives. */
export function onBus<Name extends keyof BusEvents>(event: Name, listen: (news: BusEvents[Name]) => unknown) {
  $bus.on(event, listen)
  onScopeDispose(() => $bus.off(event, listen))
}

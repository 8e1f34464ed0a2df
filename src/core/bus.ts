import mitt from 'mitt'

/** Events between screens that don't know each other; each carries what its type says. */
export type BusEvents = {
  'force-lang-reload': string
  'force-brand-reload': void
  /** Another site's page, to be shown in the phone's frame. */
  'open-inapp-link': { url: string; title: string }
}

export const $bus = mitt<BusEvents>()

import mitt from 'mitt'

/** Events between screens that don't know each other; each carries what its type says. */
export type BusEvents = {
  'force-lang-reload': string
  'force-brand-reload': void
}

export const $bus = mitt<BusEvents>()

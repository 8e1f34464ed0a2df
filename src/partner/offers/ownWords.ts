import { type InjectionKey, inject, provide } from 'vue'

/** By text key; `{0}` is the only gap. */
export type OwnWords = Record<string, string>

const ownWords: InjectionKey<OwnWords> = Symbol()

/** A page in a language that the application doesn't speak hands its words to all that stands in it. */
export const provideWords = (words: OwnWords) => provide(ownWords, words)

/** The same `t`, which looks into those words first. */
export function useWords<Texts extends (key: never, gaps?: never) => string>(t: Texts) {
  const own = inject(ownWords, undefined)
  const withOwn = (key: string, gaps?: unknown[]) =>
    own?.[key]?.replace('{0}', () => String(gaps?.[0])) ?? t(key as never, gaps as never)
  return own ? (withOwn as unknown as Texts) : t
}

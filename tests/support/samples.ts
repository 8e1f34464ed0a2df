import { readdirSync } from 'node:fs'
import { resolve } from 'node:path'
import { pathToFileURL } from 'node:url'
import type { PageName } from '@/core/pages/pageNames'
import type { Mode } from '~sandbox/core/world'

/** How a page is opened that needs more than its name. */
export interface Sample {
  /** Without it nora or ida, and nobody for pages outside the frame; `null` is nobody. */
  user?: string | null
  params?: Record<string, string>
  query?: Record<string, string>
  /** The way in on /sandbox, for an address with a key that is good once. */
  entrance?: RegExp
  /** Where it leads, if it is only passed through. */
  leadsTo?: RegExp
  /** The back end is meant to refuse, as for a link that has run out. */
  isRefused?: boolean
  /** What it rightly shows, though it looks like a key or a missing value. */
  mayShow?: RegExp
}

/** By page name. With a list the page is opened once for each, so with an empty one not at all. */
export type Samples = Partial<Record<PageName, Sample | Sample[]>>

export const filesUnder = (folder: string, named: RegExp) =>
  readdirSync(folder, { recursive: true, encoding: 'utf8' })
    .filter((file) => named.test(file))
    .map((file) => resolve(folder, file))

/** Collects what every `pages.ts` among the journeys exports as `brand` or `partner`. */
export async function samplesOf(side: Mode) {
  const files = filesUnder(resolve(import.meta.dirname, '..'), /\bpages\.ts$/)
  const modules: Partial<Record<Mode, Samples>>[] = await Promise.all(
    files.map((file) => import(pathToFileURL(file).href)),
  )
  return Object.assign({}, ...modules.map((module) => module[side])) as Samples
}

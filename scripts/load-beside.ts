/*
 * Walks the built chunks from the modules of each kind of visit along their imports and styles,
 * and puts a `link` for each file found at the head of the page. What `main.ts` already brings is
 * left out, and a file that several visits share gets one tag with all their names in
 * `data-visit`. The tags have no `rel`, so by themselves they load nothing.
 */
import type { HtmlTagDescriptor, Plugin, Rolldown } from 'vite'
import { firstViews } from './chunks.ts'

/** The files of these modules and of all that they import, without those that are `known`. */
function filesOf(modules: string[], chunks: Rolldown.OutputChunk[], known = new Set<string>()) {
  const holders = chunks.filter(({ moduleIds }) =>
    modules.some((module) => moduleIds.some((id) => id.endsWith(`/src/${module}`))),
  )
  const found = new Set(holders.map(({ fileName }) => fileName))
  // A set also hands out what is added while it is looped over, so this reaches the imports of
  // imports. A file already in it isn't added again, so circular imports come to an end.
  for (const file of found) {
    const chunk = chunks.find(({ fileName }) => fileName === file)
    for (const other of [...(chunk?.imports ?? []), ...(chunk?.viteMetadata?.importedCss ?? [])])
      found.add(other)
  }
  return [...found].filter((file) => !known.has(file))
}

/** Names in the page what each kind of visit begins with; its script fetches that beside the start, not after it. */
export const loadBeside = (): Plugin => ({
  name: 'load-beside',
  apply: 'build',
  transformIndexHtml: {
    order: 'post',
    handler(_, { bundle }) {
      const chunks = Object.values(bundle ?? {}).filter((file) => file.type === 'chunk')
      const start = new Set(filesOf(['main.ts'], chunks))
      const visits = new Map<string, string[]>()
      for (const [visit, modules] of Object.entries(firstViews))
        for (const file of filesOf(modules, chunks, start))
          visits.set(file, [...(visits.get(file) ?? []), visit])
      // What a visit already names counts as known too, so no file gets two tags.
      const charts = filesOf(['shared/charts/plot.ts'], chunks, new Set([...start, ...visits.keys()]))
      const link = (file: string, visit: string, as?: string): HtmlTagDescriptor => ({
        tag: 'link',
        attrs: { 'data-visit': visit, ...(as && { as }), crossorigin: true, href: `/${file}` },
        injectTo: 'head-prepend',
      })
      const kindOf = (file: string) => (file.endsWith('.css') ? 'style' : undefined)
      return [
        ...[...visits].map(([file, names]) => link(file, names.join(' '), kindOf(file))),
        ...charts.map((file) => link(file, 'charts', kindOf(file) ?? 'script')),
      ]
    },
  },
})

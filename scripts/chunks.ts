import { fileURLToPath } from 'node:url'
import { once } from 'es-toolkit'
import type { Rolldown } from 'vite'

type Graph = Rolldown.ChunkingContext

const source = fileURLToPath(new URL('../src/', import.meta.url)).replaceAll('\\', '/')

/** What visits begin with, signed out and in. All that these import goes with them, so a new page changes nothing here. */
export const firstViews = {
  'brand-out': ['routes.brand.ts', 'auth/login/BrandLoginPage.vue'],
  'brand-in': ['routes.brand.ts', 'shared/frame/brand/BrandFrame.vue', 'brand/dashboard/Dashboard.vue'],
  'partner-out': ['routes.partner.ts', 'auth/login/PartnerLoginPage.vue'],
  'partner-in': [
    'routes.partner.ts',
    'shared/frame/partner/PartnerWebLayout.vue',
    'partner/dashboard/Dashboard.vue',
  ],
}
const screensOf = (...visits: (keyof typeof firstViews)[]) =>
  visits.flatMap((visit) => firstViews[visit].filter((file) => file.endsWith('.vue')))
const signIn = screensOf('brand-out', 'partner-out')
const frames = screensOf('brand-in', 'partner-in')

/** These and our own modules that they import; the bundler adds what those really use of the packages. */
function withImports(ids: string[], graph: Graph) {
  const found = new Set(ids)
  for (const id of found) {
    const info = graph.getModuleInfo(id)
    if (!info) throw new Error(`No first view has ${id}`)
    for (const imported of info.importedIds) if (imported.startsWith(source)) found.add(imported)
  }
  return found
}

const group = (name: string, modules: (graph: Graph) => Set<string>, takesPackages: boolean) => {
  const modulesOnce = once(modules)
  return {
    debugName: name,
    name: (id: string, graph: Graph) => (modulesOnce(graph).has(id) ? name : null),
    includeDependenciesRecursively: takesPackages,
  }
}

const viewOf = (files: string[], graph: Graph) =>
  withImports(
    files.map((file) => source + file),
    graph,
  )

/** What a view has from folders of this name, unless the rest of it needs that too. */
const ownOf = (folder: string, files: string[]) => (graph: Graph) => {
  const view = [...viewOf(files, graph)]
  const others = view.filter((id) => !`/${id.slice(source.length)}`.includes(`/${folder}/`))
  const needed = withImports(others, graph)
  return new Set(view.filter((id) => !needed.has(id)))
}

/** What runs first, with what either route table needs besides: only the tables themselves differ by side. */
const start = (graph: Graph) =>
  new Set(
    [...viewOf(['main.ts', 'routes.brand.ts', 'routes.partner.ts'], graph)].filter(
      (id) => !/routes(\.\w+)?\.ts$/.test(id),
    ),
  )

/**
 * Left alone, the bundler makes a file for every set of pages that share a module: a hundred for one dashboard.
 * A module goes to the first group that takes it.
 */
export const chunkGroups = (): Rolldown.CodeSplittingGroup[] => [
  group('start', start, true),
  group('sign-in', ownOf('auth', signIn), false),
  group('controls', (graph) => viewOf(signIn, graph), true),
  // Sign-in on a phone needs it, and must not get the frame with it.
  { name: 'keyboard', test: /core[\\/]keyboard\.ts/ },
  group('brand', ownOf('brand', frames), false),
  // The networks' portals use these without the rest.
  group('offers', ownOf('partner', ['partner/offers/index.ts']), false),
  group('partner', ownOf('partner', frames), false),
  group('frame', (graph) => viewOf(screensOf('brand-in'), graph), true),
  // Most lists have filters without it.
  {
    name: 'calendar',
    test: /shared[\\/]dates[\\/]DateRange|element-plus.+(date|time)-picker/,
    includeDependenciesRecursively: false,
  },
  // What the partner's dashboard needs besides.
  group('filters', (graph) => viewOf(frames, graph), true),
  { name: 'icons', test: /@lucide[\\/]vue/, minShareCount: 2 },
]

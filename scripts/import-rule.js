/*
 * Checks with ESLint that imports keep to the project's layers. Each import's text is turned into
 * a path from the project's root, and the places of the importing and the imported file then
 * decide which message applies, if any. Paths are compared as text with forward slashes; the disk
 * is asked only whether an import means a folder's index.
 */
import { existsSync } from 'node:fs'
import path from 'node:path'

const root = path.resolve(import.meta.dirname, '..')
const fromRoot = (file) => path.relative(root, file).replaceAll(path.sep, '/')
const aliases = { '@/': 'src/', '~sandbox/': 'sandbox/', '/': '' }

/** The project's file that an import means, however it is written; nothing for a package. */
function resolve(source, importer) {
  const alias = Object.keys(aliases).find((start) => source.startsWith(start))
  if (!alias && !source.startsWith('.')) return
  const file = alias
    ? path.join(root, aliases[alias], source.slice(alias.length))
    : path.resolve(path.dirname(importer), source)
  // A file wins over a folder of the same name. A folder becomes its `index.ts`, which lets
  // `../catalogue` pass as a feature's entrance.
  const isFolder = !existsSync(`${file}.ts`) && existsSync(path.join(file, 'index.ts'))
  return fromRoot(isFolder ? path.join(file, 'index.ts') : file)
}

/** The core's folders and files from the ground up; those that aren't named need none of the others. */
const floors = [
  ['settings', 'storage', 'constants', 'runMode', 'answer'],
  ['pages', 'native', 'hosts'],
  ['i18n', 'session', 'keyboard'],
  ['texts', 'dates', 'bus', 'layout', 'brandLookups'],
  ['toast', 'format'],
  ['api', 'links', 'lazy'],
  ['account', 'language', 'saveFile'],
  ['router', 'start'],
]
/**
 * Gives -1 for a name on no floor. `timing` may therefore import nothing named here, while every
 * floor may import it; `api` on 5 may not import `router` on 7.
 */
const floorOf = (file) => floors.findIndex((floor) => floor.includes(/^src\/core\/([^./]+)/.exec(file)?.[1]))

/** "core", "shared", an area, or one feature of brand or partner; nothing for the files that start it all. */
const ownerOf = (file) => /^src\/((?:brand|partner)\/[^/]+|[^/]+)\//.exec(file)?.[1]
const isIndex = (file) => /\/index(\.ts)?$/.test(file)
const isGround = (owner) => owner === 'core' || owner === 'shared'

/**
 * Concerns files in two different folders of the sandbox; `core` and `files` are open to all. An
 * area may use `world`, but neither `world` nor `core` may use an area.
 */
function faultOfAnswers(file, target) {
  const [own, other] = [file, target].map((one) => /^sandbox\/([^/]+)\//.exec(one)?.[1])
  if (!own || !other || own === other || other === 'core' || other === 'files') return
  return (own === 'core' || other !== 'world') && 'answers'
}

/**
 * Gives the id of a message, or something falsy when the import is fine. The order matters: each
 * line relies on the cases that those above have settled.
 */
function faultOf(file, target, isStatic) {
  if (file.startsWith('sandbox/')) return faultOfAnswers(file, target)
  if (/^(sandbox|tests)\//.test(target)) return 'sandbox'
  const [own, other] = [ownerOf(file), ownerOf(target)]
  // Files directly in `src/`, such as `main.ts`, may import anything but the sandbox and the
  // tests.
  if (!own) return
  if (own === 'core' && other === 'core') return floorOf(target) > floorOf(file) && 'floor'
  // Within one feature only its index is held to something: a static import of a component would
  // load it with every user of the index.
  if (own === other) return !isGround(own) && isIndex(file) && isStatic && target.endsWith('.vue') && 'eager'
  if (other === 'core' || !target.startsWith('src/')) return
  if (own === 'core') return 'core'
  if (other === 'shared') return
  if (own === 'shared') return 'shared'
  // A file directly in `src/`, such as `routes.brand.ts`, has no owner, so a feature can't import
  // it either.
  return !(other && isIndex(target)) && 'feature'
}

/** Imports go one way, and from feature to feature only through `index.ts`. */
export const importRule = {
  meta: {
    type: 'problem',
    messages: {
      sandbox: 'The application never knows of the local back end or the journeys.',
      answers: 'Answers use the world and the core, never those of another area. The core uses neither.',
      floor: 'This stands on a higher floor of the core.',
      core: 'core stands below everything else.',
      shared: 'shared may use core only.',
      feature: 'Use another feature through its index.ts.',
      eager: 'An index.ts offers components lazily: lazy(() => import(…)).',
    },
  },
  create(context) {
    function check(node) {
      // Of a template only the text before its first `${` is known:
      // `@/partner/catalogue/tabs/${tab}.vue` is judged by its folder. An export without a source
      // gives nothing.
      const source = node.source?.value ?? node.source?.quasis?.[0].value.cooked
      const target = source && resolve(source, context.filename)
      if (!target) return
      // `import()` and imports or exports of types alone don't load a component at once, so they
      // don't count as static.
      const isStatic = node.type.endsWith('Declaration') && (node.importKind ?? node.exportKind) !== 'type'
      const messageId = faultOf(fromRoot(context.filename), target, isStatic)
      if (messageId) context.report({ node: node.source, messageId })
    }
    return {
      'ImportDeclaration, ImportExpression, ExportNamedDeclaration, ExportAllDeclaration, TSImportType':
        check,
    }
  },
}

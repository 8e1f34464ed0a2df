// Checks features on their own: `npm run check brand/partners`. Types are checked for all at once, by `npm run types`.
import { spawnSync } from 'node:child_process'
import { once } from 'node:events'
import { existsSync, readdirSync, rmSync } from 'node:fs'
import { createServer } from 'node:net'
import { basename, dirname, join } from 'node:path'

const WORKERS = '2'

/** A feature's folder under a root, and the files beside it that bear its name. */
function pathsOf(root, feature) {
  const parent = join(root, dirname(feature))
  const names = existsSync(parent) ? readdirSync(parent) : []
  return names.filter((name) => name.split('.')[0] === basename(feature)).map((name) => join(parent, name))
}

async function freePort() {
  const server = createServer().listen(0)
  await once(server, 'listening')
  const { port } = server.address()
  server.close()
  return String(port)
}

const features = process.argv.slice(2).map((path) => path.replace(/^(src|tests)\/|\/$/g, ''))
const under = (...roots) => roots.flatMap((root) => features.flatMap((feature) => pathsOf(root, feature)))
/** What there is in the sample world for the feature's screens lies under its bare name. */
const world = features.flatMap((feature) => pathsOf('sandbox/world', basename(feature)))
if (!features.length || features.some((feature) => !pathsOf('src', feature).length)) {
  console.error('Name one or more folders of src/: npm run check brand/partners')
  process.exit(2)
}

const all = [...under('src', 'sandbox', 'tests'), ...world]
const journeys = under('tests').map((path) => `${path}(/|$)`)
const env = { ...process.env, PORT: process.env.PORT ?? (await freePort()), FEATURES: features.join() }

const steps = [
  ['eslint', '--cache', '--max-warnings=0', '--no-error-on-unmatched-pattern', ...all],
  ['prettier', '--check', '--cache', '--ignore-unknown', '--log-level=warn', ...all],
  ['vitest', 'run', '--passWithNoTests', `--maxWorkers=${WORKERS}`, ...under('src', 'sandbox'), ...world],
  ['playwright', 'test', '--pass-with-no-tests', `--workers=${WORKERS}`, 'tests/pages.spec.ts', ...journeys],
]
// Every step runs, so that one run tells all that is wrong.
const failed = steps.filter((step) => spawnSync('npx', step, { stdio: 'inherit', env }).status !== 0)
rmSync(`.cache/site-${env.PORT}`, { recursive: true, force: true })

console.log(failed.length ? `Failed: ${failed.map(([tool]) => tool).join(', ')}` : 'All passed.')
process.exit(failed.length ? 1 : 0)

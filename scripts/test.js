// All that must pass. What needs no browser runs side by side, and the journeys walk through the site built meanwhile.
import { spawn, spawnSync } from 'node:child_process'
import { once } from 'node:events'
import { existsSync } from 'node:fs'
import { availableParallelism, totalmem } from 'node:os'
import { chromium } from '@playwright/test'
import { chromiumPath } from './chromium.js'

const PORT = process.env.PORT ?? '4173'
/** Type check and linter take 3 GB each. */
const HAS_ROOM = availableParallelism() >= 4 && totalmem() > 12e9

const checks = {
  types: 'npm run --silent types',
  lint: 'npm run --silent lint',
  build: `vite build --mode test --logLevel error --outDir .cache/site-${PORT}`,
  unit: 'npm run --silent unit -- --reporter=dot',
}

const succeeds = (command, ...args) => spawnSync(command, args, { stdio: 'ignore' }).status === 0

async function hasBrowser() {
  if (chromiumPath) return true
  // Playwright names the path of its full browser only, so whether its shell is there shows when it starts.
  const own = await chromium.launch().catch(() => undefined)
  await own?.close()
  return Boolean(own)
}

/** Debian has a package of the shell; elsewhere Playwright brings its own. */
function fetchBrowser() {
  console.log('There is no Chromium on this machine: fetching one.')
  const mayInstall = process.getuid?.() === 0 && existsSync('/usr/bin/apt-get')
  const isPackaged =
    mayInstall && succeeds('apt-get', 'update') && succeeds('apt-cache', 'show', 'chromium-headless-shell')
  const fetching = isPackaged
    ? 'apt-get install -y -qq chromium-headless-shell fonts-noto-cjk fonts-thai-tlwg'
    : `playwright install --only-shell ${mayInstall ? '--with-deps ' : ''}chromium`
  const env = { ...process.env, DEBIAN_FRONTEND: 'noninteractive' }
  const { status } = spawnSync(fetching, { shell: true, env, stdio: ['ignore', 'ignore', 'inherit'] })
  if (status === 0) return
  console.error(`\`${fetching}\` failed. Install a Chromium, or name one in CHROMIUM.`)
  process.exit(1)
}

async function run(name) {
  const start = Date.now()
  // The build names the networks' portals by the port that it will be served on.
  const check = spawn(checks[name], { shell: true, env: { ...process.env, PORT } })
  const said = []
  for (const stream of [check.stdout, check.stderr]) stream.on('data', (piece) => said.push(piece))
  const [code] = await once(check, 'close')
  // In one piece, so that nobody has to sort out whose line is whose.
  process.stdout.write(Buffer.concat(said))
  console.log(
    `${name}: ${code === 0 ? 'passed' : 'FAILED'} after ${Math.round((Date.now() - start) / 1000)} s`,
  )
  return code === 0
}

if (!(await hasBrowser())) fetchBrowser()

const results = HAS_ROOM ? Object.keys(checks).map(run) : []
if (!HAS_ROOM) for (const name of Object.keys(checks)) results.push(await run(name))
// Every check runs, so that one run tells all that is wrong.
if ((await Promise.all(results)).includes(false)) process.exit(1)

const journeys = spawn('playwright', ['test'], {
  stdio: 'inherit',
  env: { ...process.env, PORT, SITE_IS_BUILT: 'yes' },
})
process.exitCode = (await once(journeys, 'exit'))[0] ?? 1

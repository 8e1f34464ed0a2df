// Runs every function of the files in pages/, or of those that are named, and prints one table of their figures.
import { readdirSync } from 'node:fs'
import { build, preview } from 'vite'
import { browser, figures, note, port, signIn } from './browser.js'

/**
 * The build and the preview must share this folder, or the server would offer another build than
 * the one just made.
 */
const outDir = '.cache/site-bench'
await build({ mode: 'test', logLevel: 'error', build: { outDir } })
const server = await preview({ build: { outDir }, preview: { port } })

// Nothing is loaded or made yet.
const first = await signIn('nora')
await first.goto('/brand/partners/my-partners')
await first.locator('tbody tr').first().waitFor()
// In the page, performance.now() counts from the start of its navigation, so no start time has to
// be taken.
note('first list after the server has started', await first.evaluate(() => performance.now()))

/**
 * Arguments are file names without their ending: `ai messaging` runs ai.js and messaging.js.
 */
const named = process.argv.slice(2).map((area) => `${area}.js`)
for (const file of named.length ? named : readdirSync(new URL('pages', import.meta.url))) {
  // Whatever a file exports is called here and must return a promise, so helpers and constants
  // there stay unexported.
  for (const [name, measure] of Object.entries(await import(`./pages/${file}`))) {
    // A failed measurement leaves the others running and still makes the whole run end with code
    // 1.
    await measure().catch((problem) => {
      console.error(`${name} could not be measured: ${problem.message}`)
      process.exitCode = 1
    })
    await Promise.all(browser.contexts().map((context) => context.close()))
    await fetch(`http://localhost:${port}/sandbox/reset`, { method: 'POST', body: '{}' })
  }
}
await browser.close()
await server.close()

const columns = ['median', '9 in 10', 'longest', 'tries']
const widest = Math.max(...figures.map(({ what }) => what.length))
const line = (what, cells) =>
  console.log(what.padEnd(widest) + cells.map((cell) => String(cell).padStart(9)).join(''))
line('Slowest first, in ms', columns)
for (const row of figures.sort((a, b) => b.median - a.median))
  line(
    row.what,
    columns.map((column) => row[column]),
  )

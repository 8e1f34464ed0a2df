// Runs every function of the files in pages/, or of those that are named. Each prints what it measures.
import { readdirSync } from 'node:fs'
import { build, preview } from 'vite'
import { browser, port } from './browser.js'

const outDir = '.cache/site-bench'
await build({ mode: 'test', logLevel: 'error', build: { outDir } })
const server = await preview({ build: { outDir }, preview: { port } })

const named = process.argv.slice(2).map((area) => `${area}.js`)
for (const file of named.length ? named : readdirSync(new URL('pages', import.meta.url))) {
  for (const [name, measure] of Object.entries(await import(`./pages/${file}`))) {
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

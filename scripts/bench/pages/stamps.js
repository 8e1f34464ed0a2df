import { build } from 'vite'
import { note, visit } from '../browser.js'

/** How long a proof of work takes, and how long its slices hold the page. */
export async function stamps() {
  const built = await build({
    configFile: false,
    logLevel: 'error',
    build: { write: false, lib: { entry: 'src/core/api/pow.ts', formats: ['iife'], name: 'pow' } },
  })
  const page = await visit()
  await page.route('http://bench/', (route) =>
    route.fulfill({ contentType: 'text/html', body: '<!doctype html>' }),
  )
  await page.goto('http://bench/')
  await page.addScriptTag({ content: [built].flat()[0].output[0].code })

  const { times, gaps } = await page.evaluate(async () => {
    const params = (page) => JSON.stringify({ page: String(page), search_word: 'boards' })
    for (let i = 0; i < 10; i++) await window.pow.solvePowStamp('/a/brand/list', params(-i), 4)

    // Between two slices the page does its other work: the time between its turns is what a slice holds.
    const gaps = []
    let isMeasuring = true
    let last = performance.now()
    const { port1, port2 } = new MessageChannel()
    port1.onmessage = () => {
      gaps.push(performance.now() - last)
      last = performance.now()
      if (isMeasuring) port2.postMessage(null)
    }
    port2.postMessage(null)
    const times = []
    while (times.length < 60) {
      const start = performance.now()
      await window.pow.solvePowStamp('/a/brand/list', params(times.length), 4)
      times.push(performance.now() - start)
    }
    isMeasuring = false
    return { times, gaps }
  })
  note('proof of work of four zeros', times)
  note('a slice of it, which holds the page', gaps)
}

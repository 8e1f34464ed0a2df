// Prints how long a proof of work takes in a browser, and how long its longest slice holds the page.
import { chromium } from '@playwright/test'
import { build } from 'vite'
import { chromiumPath } from '../chromium.js'

const STAMPS = 60
const built = await build({
  configFile: false,
  logLevel: 'error',
  build: { write: false, lib: { entry: 'src/core/api/pow.ts', formats: ['iife'], name: 'pow' } },
})

const browser = await chromium.launch({ executablePath: chromiumPath })
const page = await browser.newPage()
await page.route('http://bench/', (route) =>
  route.fulfill({ contentType: 'text/html', body: '<!doctype html>' }),
)
await page.goto('http://bench/')
await page.addScriptTag({ content: [built].flat()[0].output[0].code })

const { times, gaps } = await page.evaluate(async (count) => {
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
  for (let i = 0; i < count; i++) {
    const start = performance.now()
    await window.pow.solvePowStamp('/a/brand/list', params(i), 4)
    times.push(performance.now() - start)
  }
  isMeasuring = false
  const ascending = (a, b) => a - b
  return { times: times.sort(ascending), gaps: gaps.sort(ascending) }
}, STAMPS)

const at = (list, share) => list[Math.floor((list.length - 1) * share)].toFixed(1)
console.log(`${STAMPS} stamps of four zeros: median ${at(times, 0.5)} ms`)
console.log(
  `${gaps.length} slices: median ${at(gaps, 0.5)} ms, 99 in 100 below ${at(gaps, 0.99)} ms, longest ${at(gaps, 1)} ms`,
)
await browser.close()

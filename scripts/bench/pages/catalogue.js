/*
 * Times the list of all brands in two ways: how soon a filter changes it on a desktop, and how
 * evenly it scrolls on a phone. Both open it through one helper, which fixes the number of brands
 * per page beforehand.
 */
import { devices } from '@playwright/test'
import { note, signIn } from '../browser.js'

const FILTERS = 40

async function openList(options, pageSize) {
  const page = await signIn('ida', options)
  const stored = JSON.stringify({ page_size: pageSize })
  // An init script runs before the page's own scripts, so the size is stored by the time they
  // start.
  await page.addInitScript((text) => localStorage.setItem('all_brands_page_search', text), stored)
  await page.goto('/partner/brands/all')
  await page.getByRole('article').first().waitFor()
  return page
}

export async function filters() {
  const page = await openList(undefined, 10)
  const times = await page.evaluate(async (count) => {
    const nextFrame = () => new Promise(requestAnimationFrame)
    const first = () => document.querySelector('article h2')?.textContent
    const kinds = document.querySelectorAll('[role=radiogroup] input')
    const times = []
    for (let i = 1; i <= count; i++) {
      const before = first()
      const start = performance.now()
      // The choice goes 1, 2, 0, 1 and so on, so each click picks another kind than the one
      // before.
      kinds[i % 3].click()
      while (!first() || first() === before) await nextFrame()
      times.push(performance.now() - start)
    }
    return times
  }, FILTERS)
  note('filter of all brands', times)
}

export async function scrolling() {
  const phone = await openList({ ...devices['Pixel 7'], viewport: { width: 390, height: 844 } }, 50)
  await phone.evaluate(() => {
    // Kept on window so that a later evaluate can read what this loop goes on collecting.
    window.frames_ = []
    let last = performance.now()
    const note = (now) => {
      window.frames_.push(now - last)
      last = now
      requestAnimationFrame(note)
    }
    requestAnimationFrame(note)
  })
  const devtools = await phone.context().newCDPSession(phone)
  // A negative distance scrolls down: 4,000 pixels at 2,500 a second take about 1.6 seconds.
  const finger = { x: 200, y: 600, yDistance: -4000, speed: 2500, gestureSourceType: 'touch' }
  await devtools.send('Input.synthesizeScrollGesture', finger)
  // The first entries are dropped, as the very first runs from the script's start and not from a
  // frame.
  const frames = await phone.evaluate(() => window.frames_.slice(2))
  note('frame while a phone scrolls 50 brands', frames)
}

/*
 * Opens the pages of both sides one after another and gathers what is wrong with them, so that one
 * run reports all its findings. The stops are split into visits, each a test of its own, at both
 * screen sizes. Within a visit, walk keeps the session while pages are sound, and inspect returns
 * a list of sentences that is empty for a sound page.
 */
import type { Page } from '@playwright/test'
import type { Mode } from '~sandbox/core/world'
import { barriers } from './support/axe'
import { expectNoWaiting, overhang, unmeantTexts } from './support/blemishes'
import { routerOf } from './support/router'
import { beginAs, open, stopsOf, visitsOf, type Stop } from './support/stops'
import { expect, test, type TestWorld } from './support/world'

/** The answers that only ask for a proof of work. */
const STAMP_WANTED = [31001, 31002]

/** Opens a page, and says what is wrong with it. */
async function inspect(page: Page, world: TestWorld, stop: Stop) {
  // The log is emptied first, so the refusals read below belong to this stop.
  await world.clearLog()
  await open(page, stop)
  // A stop that leads away has no page of its own to look at, so just the world's flaws count.
  if (stop.leadsTo) return world.flaws()

  const router = await routerOf(page)
  // Until the router has finished its first navigation, currentRoute is still its starting value
  // and the name compared below would be wrong.
  await router.evaluate(({ isReady }) => isReady())
  await world.settled()
  await expectNoWaiting(page)
  await world.settled()

  const reached = await router.evaluate(({ currentRoute }) => currentRoute.value.name)
  // Code 0 is a success, flaws are reported on their own, and 31001 merely asks for a stamp. A
  // code such as 1003 is kept and reads "… was refused", unless the stop expects a refusal.
  const refused = (await world.log()).filter(
    ({ code, flaw }) => code && !flaw && !STAMP_WANTED.includes(code),
  )
  const texts = (await unmeantTexts(page)).filter((text) => !stop.mayShow?.test(text))
  const sideways = await overhang(page)
  return [
    ...(await world.flaws()),
    ...(reached === stop.name ? [] : [`leads to ${page.url()}`]),
    ...(stop.isRefused ? [] : refused.map(({ action }) => `${action} was refused`)),
    ...(sideways ? [`scrolls sideways by ${sideways} px`] : []),
    ...texts.map((text) => `says "${text}"`),
    ...(await barriers(page)),
  ]
}

async function walk(page: Page, world: TestWorld, side: Mode, visit: number) {
  const stops = await stopsOf(page, side, visit)
  // Each stop adds a minute to the test's own limit: 8 stops add 480,000 ms.
  test.setTimeout(test.info().timeout + stops.length * 60_000)

  const errors: string[] = []
  page.on('pageerror', (error) => errors.push(String(error)))
  // What breaks inside a component, Vue catches and only writes down.
  page.on('console', (line) => line.type() === 'error' && line.args().length && errors.push(line.text()))

  const findings: string[] = []
  let previous: Stop | undefined
  for (const stop of stops) {
    // Signing in is skipped while the user stays the same and the last page was sound.
    if (!previous || previous.user !== stop.user) await beginAs(page, world, side, stop.user)
    // A thrown error becomes a finding, so one broken page doesn't end the walk.
    const found = await inspect(page, world, stop).catch((problem: Error) => [problem.message])
    // splice(0) empties the list as it reads it, so an error is reported for one stop and not
    // again for the next.
    found.push(...errors.splice(0))
    findings.push(...found.map((finding) => `${stop.name} (${stop.user ?? 'signed out'}): ${finding}`))
    // What a page leaves behind when it fails or leads away mustn't be blamed on the next.
    previous = found.length || stop.leadsTo || stop.isRefused ? undefined : stop
  }
  expect(findings, 'a page that needs an id or another user names it in a pages.ts').toEqual([])
}

for (const side of ['brand', 'partner'] as const)
  for (const tag of ['', ' @phone'])
    for (let visit = 0; visit < visitsOf(side); visit++)
      test(`every ${side} page opens sound, ${visit + 1} of ${visitsOf(side)}${tag}`, ({ page, world }) =>
        walk(page, world, side, visit))

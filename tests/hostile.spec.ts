import type { Page } from '@playwright/test'
import type { Mode } from '~sandbox/core/world'
import { expectNoWaiting, unmeantTexts } from './support/blemishes'
import { beginAs, open, stopsOf, visitsOf, type Stop } from './support/stops'
import { expect, test, type TestWorld } from './support/world'

/** What the page says or does that it mustn't, while every request of its own is refused. */
async function whenRefused(page: Page, { mayShow }: Stop) {
  await expectNoWaiting(page)
  const texts = (await unmeantTexts(page)).filter((text) => !mayShow?.test(text))
  const isEmpty = await page.getByText('No data', { exact: true }).filter({ visible: true }).count()
  return [...texts.map((text) => `says "${text}"`), ...(isEmpty ? ['says "No data"'] : [])]
}

/** A picture's address can't run. The bookmark tool is a script that people drag to their browser's bar. */
const scripts = ['a[href', 'iframe[src', 'embed[src', 'object[data', 'form[action', '[formaction']
  .map((part) => `${part}^="javascript:" i]:not(.bookmark)`)
  .join()

/** While every text and address of the answers tries to run a script. */
async function whenSpoilt(page: Page) {
  const links = await page.locator(scripts).evaluateAll((all) => all.map(({ outerHTML }) => outerHTML))
  const hasRun = await page.evaluate(() => 'ran' in window)
  return [...links, ...(hasRun ? ['ran a script'] : [])]
}

const ways = { refuse: whenRefused, spoil: whenSpoilt }

async function walk(page: Page, world: TestWorld, side: Mode, visit: number, mode: keyof typeof ways) {
  const stops = (await stopsOf(page, side, visit)).filter(
    ({ entrance, leadsTo, isRefused }) => !entrance && !leadsTo && !isRefused,
  )
  test.setTimeout(test.info().timeout + stops.length * 60_000)
  const errors: string[] = []
  page.on('pageerror', (error) => errors.push(String(error)))
  page.on('console', (line) => line.type() === 'error' && line.args().length && errors.push(line.text()))

  const findings: string[] = []
  let user: Stop['user']
  for (const stop of stops) {
    if (user === undefined || stop.user !== user) {
      await world.mend()
      await beginAs(page, world, side, stop.user)
      // Brings the account; without it no page would open.
      await open(page, stop)
      await world.settled()
      await world.fault('*', { mode, message: 'Not now' })
      user = stop.user
    }
    errors.length = 0
    await open(page, stop)
    await world.settled()
    const found = await ways[mode](page, stop).catch((problem: Error) => [problem.message])
    findings.push(...[...found, ...errors].map((finding) => `${stop.name} (${user}): ${finding}`))
  }
  expect(findings).toEqual([])
}

for (const side of ['brand', 'partner'] as const)
  for (let visit = 0; visit < visitsOf(side); visit++) {
    const part = `${visit + 1} of ${visitsOf(side)}`
    test(`no ${side} page hides that it was refused, ${part}`, ({ page, world }) =>
      walk(page, world, side, visit, 'refuse'))
    test(`no script in an answer runs on a ${side} page, ${part}`, ({ page, world }) =>
      walk(page, world, side, visit, 'spoil'))
  }

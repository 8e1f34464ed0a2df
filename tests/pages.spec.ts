import { readFileSync } from 'node:fs'
import type { Page } from '@playwright/test'
import { sortBy } from 'es-toolkit'
import type { PageName } from '@/core/router/pageNames'
import type { Mode } from '~sandbox/core/world'
import { barriers } from './support/axe'
import { expectNoWaiting, overhang, unmeantTexts } from './support/blemishes'
import { routerOf } from './support/router'
import { filesUnder, samplesOf, type Sample } from './support/samples'
import { expect, test, type TestWorld } from './support/world'

type Stop = Sample & { name: PageName }

const USUAL_USER = { brand: 'nora', partner: 'ida' }
/** The answers that only ask for a proof of work. */
const STAMP_WANTED = [31001, 31002]

/** Folders of src/, when only their pages are asked for. */
const features = process.env.FEATURES?.split(',')
/** A side's pages are shared out among so many visits, which run side by side. */
const VISITS = features ? 1 : 6

/** The text of the features' route tables, in which their pages' names stand. */
const tablesOf = (side: Mode, folders: string[]) =>
  filesUnder('src', /\broutes\.ts$/)
    .filter((file) => folders.some((folder) => file.includes(`/src/${folder}/`)))
    .filter((file) => !file.includes(side === 'brand' ? '/src/partner/' : '/src/brand/'))
    .map((file) => readFileSync(file, 'utf8'))
    .join()

async function stopsOf(page: Page, side: Mode): Promise<Stop[]> {
  await page.goto(`/${side}/404`)
  const router = await routerOf(page)
  const pages = await router.evaluate(({ getRoutes }) => {
    const namesUnder = ({ name, children = [] }: { name?: unknown; children?: object[] }): unknown[] => [
      name,
      ...children.flatMap(namesUnder),
    ]
    const framed = namesUnder(getRoutes().find(({ name }) => name === 'home')!)
    return getRoutes()
      .filter(({ name, redirect }) => name && !redirect)
      .map(({ name }) => ({ name: name as PageName, isFramed: framed.includes(name) }))
  })
  const samples = await samplesOf(side)
  const tables = features && tablesOf(side, features)
  const stops = pages
    .filter(({ name }) => tables?.includes(`'${name}'`) ?? true)
    .flatMap(({ name, isFramed }) =>
      [samples[name] ?? {}]
        .flat()
        .map((sample) => ({ name, user: isFramed ? USUAL_USER[side] : null, ...sample })),
    )
  return sortBy(stops, [({ user }) => user ?? '', 'name'])
}

async function beginAs(page: Page, world: TestWorld, side: Mode, user: Stop['user']) {
  await page.goto('/sandbox/log')
  await page.evaluate(() => [localStorage, sessionStorage].forEach((storage) => storage.clear()))
  await page.context().clearCookies()
  if (user) await world.signIn(user)
  await page.goto(`/${side}/404`)
  await world.settled()
}

/** As a link does, without loading the application again, unless the page is one that people come to from outside. */
async function open(page: Page, { name, params, query, entrance, leadsTo }: Stop) {
  if (entrance) {
    await page.goto('/sandbox')
    await page.getByRole('link', { name: entrance }).click()
  } else {
    const router = await routerOf(page)
    const address = await router.evaluate(({ resolve }, to) => resolve(to).fullPath, { name, params, query })
    if (leadsTo) await page.goto(address, { waitUntil: 'commit' })
    else
      await router.evaluate(async ({ push }, to) => {
        // By way of a plain page, so that the former one is gone and this one begins anew.
        await push({ name: 'page404' })
        await push(to)
      }, address)
  }
  if (leadsTo) await expect(page).toHaveURL(leadsTo)
}

/** Opens a page, and says what is wrong with it. */
async function inspect(page: Page, world: TestWorld, stop: Stop) {
  await world.clearLog()
  await open(page, stop)
  if (stop.leadsTo) return world.flaws()

  const router = await routerOf(page)
  await router.evaluate(({ isReady }) => isReady())
  await world.settled()
  await expectNoWaiting(page)
  await world.settled()

  const reached = await router.evaluate(({ currentRoute }) => currentRoute.value.name)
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
  const all = await stopsOf(page, side)
  const stops = all.filter((_, nth) => Math.floor((nth * VISITS) / all.length) === visit)
  test.setTimeout(test.info().timeout + stops.length * 60_000)

  const errors: string[] = []
  page.on('pageerror', (error) => errors.push(String(error)))
  // What breaks inside a component, Vue catches and only writes down.
  page.on('console', (line) => line.type() === 'error' && line.args().length && errors.push(line.text()))

  const findings: string[] = []
  let previous: Stop | undefined
  for (const stop of stops) {
    if (!previous || previous.user !== stop.user) await beginAs(page, world, side, stop.user)
    const found = await inspect(page, world, stop).catch((problem: Error) => [problem.message])
    found.push(...errors.splice(0))
    findings.push(...found.map((finding) => `${stop.name} (${stop.user ?? 'signed out'}): ${finding}`))
    // What a page leaves behind when it fails or leads away mustn't be blamed on the next.
    previous = found.length || stop.leadsTo || stop.isRefused ? undefined : stop
  }
  expect(findings, 'a page that needs an id or another user names it in a pages.ts').toEqual([])
}

for (const side of ['brand', 'partner'] as const) {
  if (features && !tablesOf(side, features)) continue
  for (const tag of ['', ' @phone'])
    for (let visit = 0; visit < VISITS; visit++)
      test(`every ${side} page opens sound, ${visit + 1} of ${VISITS}${tag}`, ({ page, world }) =>
        walk(page, world, side, visit))
}

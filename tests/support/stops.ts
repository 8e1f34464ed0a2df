import { readFileSync } from 'node:fs'
import type { Page } from '@playwright/test'
import { sortBy } from 'es-toolkit'
import type { PageName } from '@/core/pages/pageNames'
import type { Mode } from '~sandbox/core/world'
import { routerOf } from './router'
import { filesUnder, samplesOf, type Sample } from './samples'
import { expect, type TestWorld } from './world'

/** A page to be opened, and as whom. */
export type Stop = Sample & { name: PageName }

const USUAL_USER = { brand: 'nora', partner: 'ida' }
/** Folders of src/, when only their pages are asked for. */
const features = process.env.FEATURES?.split(',')

/** The text of the features' route tables, in which their pages' names stand. */
const tablesOf = (side: Mode, folders: string[]) =>
  filesUnder('src', /\broutes\.ts$/)
    .filter((file) => folders.some((folder) => file.includes(`/src/${folder}/`)))
    .filter((file) => !file.includes(side === 'brand' ? '/src/partner/' : '/src/brand/'))
    .map((file) => readFileSync(file, 'utf8'))
    .join()

/** A side's pages are shared out among so many visits, which run side by side. */
export const visitsOf = (side: Mode) => (features ? Number(Boolean(tablesOf(side, features))) : 6)

export async function stopsOf(page: Page, side: Mode, visit: number): Promise<Stop[]> {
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
  const visits = visitsOf(side)
  return sortBy(stops, [({ user }) => user ?? '', 'name']).filter(
    (_, nth) => Math.floor((nth * visits) / stops.length) === visit,
  )
}

export async function beginAs(page: Page, world: TestWorld, side: Mode, user: Stop['user']) {
  await page.goto('/sandbox/log')
  await page.evaluate(() => [localStorage, sessionStorage].forEach((storage) => storage.clear()))
  await page.context().clearCookies()
  if (user) await world.signIn(user)
  await page.goto(`/${side}/404`)
  await world.settled()
}

/** As a link does, without loading the application again, unless the page is one that people come to from outside. */
export async function open(page: Page, { name, params, query, entrance, leadsTo }: Stop) {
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

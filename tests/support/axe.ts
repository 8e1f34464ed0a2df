import { createRequire } from 'node:module'
import { expect, type Page } from '@playwright/test'
import type axe from 'axe-core'

const path = createRequire(import.meta.url).resolve('axe-core/axe.min.js')
const rules = ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa', 'wcag22aa']

/** Looks for what keeps people with a disability out, in the page or a part of it. */
export async function expectAccessible(page: Page, part = 'body') {
  if (!(await page.evaluate(() => 'axe' in window))) await page.addScriptTag({ path })
  const faults = await page.evaluate(
    async ({ part, rules }) => {
      const { axe: check } = window as unknown as { axe: typeof axe }
      const { violations } = await check.run(part, { runOnly: rules, resultTypes: ['violations'] })
      return violations.map(({ id, nodes }) => `${id}: ${nodes.map(({ html }) => html).join(' ')}`)
    },
    { part, rules },
  )
  expect(faults).toEqual([])
}

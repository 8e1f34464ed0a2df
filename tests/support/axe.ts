import { createRequire } from 'node:module'
import { expect, type Page } from '@playwright/test'
import type axe from 'axe-core'

const path = createRequire(import.meta.url).resolve('axe-core/axe.min.js')
const rules = ['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa', 'wcag22aa']

/** What is still fading in has too little contrast. */
const hasComeToRest = () =>
  !document.querySelector('[class*="-enter-active"], [class*="-leave-active"]') &&
  document
    .getAnimations()
    .every(({ playState, effect }) => playState !== 'running' || effect?.getTiming().iterations === Infinity)

/** What keeps people with a disability out, in the page or a part of it. */
export async function barriers(page: Page, part = 'body') {
  if (!(await page.evaluate(() => 'axe' in window))) await page.addScriptTag({ path })
  await page.waitForFunction(hasComeToRest)
  return page.evaluate(
    async ({ part, rules }) => {
      const { axe: check } = window as unknown as { axe: typeof axe }
      const { violations } = await check.run(part, { runOnly: rules, resultTypes: ['violations'] })
      return violations.map(({ id, nodes }) => `${id}: ${nodes.map(({ html }) => html).join(' ')}`)
    },
    { part, rules },
  )
}

/** For dialogs and states that a journey brings about; pages as they open are checked by `pages.spec.ts`. */
export async function expectAccessible(page: Page, part = 'body') {
  expect(await barriers(page, part)).toEqual([])
}

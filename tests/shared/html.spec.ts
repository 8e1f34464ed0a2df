/*
 * Puts markup into the ServerHtml sample and checks what comes out in its "outside" box. Before
 * each test nora signs in and the page opens with that sample alone, after an init script has put
 * a recorder in the place of alert. The tests then fill the markup field through show and read the
 * box from inside the browser: for traces of scripts, for elements that lie over other parts of
 * the page, and for the exact HTML that remains. The last tests follow links and pictures, and
 * turn to another sample, OutsideLink, for typed addresses.
 */
import type { Page } from '@playwright/test'
import { expect, test } from '../support/world'
import { attacks, disguises } from './attacks'

const sample = (page: Page) => page.getByRole('region', { name: 'ServerHtml' })
const box = (page: Page) => sample(page).getByTestId('outside')

test.beforeEach(async ({ page, world }) => {
  await world.signIn('nora')
  // Must be registered before goto: an init script runs ahead of the page's own scripts in each
  // new document, so no early alert is missed.
  await page.addInitScript(() => {
    const ran = ((window as unknown as { ran: string[] }).ran = [])
    window.alert = (word) => void (ran as unknown[]).push(word)
  })
  await page.goto('/brand/widgets?only=ServerHtml')
  await expect(box(page)).toBeVisible()
})

const show = (page: Page, markup: string) => sample(page).getByLabel('Markup from outside').fill(markup)

test('no script runs, whatever markup says', async ({ page }) => {
  for (const attack of attacks) {
    await show(page, attack)
    const left = await box(page).evaluate((element) => {
      const all = Array.from(element.querySelectorAll<HTMLElement>('*'))
      // Fires by hand the events that an inline handler may be waiting for, so that one left in
      // the markup would run now. These events do not bubble, hence one for each element.
      for (const one of all) {
        for (const type of ['pointerover', 'focus', 'toggle', 'animationstart'])
          one.dispatchEvent(new Event(type))
      }
      // getAttribute gives the address as written, not as the browser resolves it. The pattern
      // below passes over leading signs and allows white space inside the word, so "
      // java\nscript:" still counts as a script. A missing attribute becomes an empty text, which
      // matches nothing.
      const addresses = all.flatMap((one) => ['href', 'src'].map((name) => one.getAttribute(name) ?? ''))
      return {
        handlers: all.flatMap((one) => one.getAttributeNames()).filter((name) => name.startsWith('on')),
        scripts: addresses.filter((address) => /^\W*(java|vb)\s*script|^data:text/i.test(address)),
        tags: all
          .map((one) => one.localName)
          .filter((tag) => /script|style|svg|math|frame|form|object/.test(tag)),
      }
    })
    expect(left, attack).toEqual({ handlers: [], scripts: [], tags: [] })
  }
  // The page is not reloaded between the samples, so the list has gathered words from all of them
  // and one look at the end is enough.
  expect(await page.evaluate(() => (window as unknown as { ran: string[] }).ran)).toEqual([])
})

test('nothing lies over the page', async ({ page }) => {
  // Gives the page a class that covers the whole window, in case markup borrows a class name
  // instead of bringing its own style.
  await page.addStyleTag({
    content: '.stuck { position: fixed; inset: 0; z-index: 99999; background: white }',
  })
  for (const disguise of disguises) {
    await show(page, disguise)
    const covered = await box(page).evaluate((element) => {
      const frame = element.getBoundingClientRect()
      // Sixteen points spread over the window; at 1280 by 720 the first is (64, 36).
      const points = [0.05, 0.35, 0.65, 0.95].flatMap((x) =>
        [0.05, 0.35, 0.65, 0.95].map((y) => [x * innerWidth, y * innerHeight] as const),
      )
      const isOutside = (x: number, y: number) =>
        x < frame.left - 5 || x > frame.right + 5 || y < frame.top - 5 || y > frame.bottom + 5
      // Points inside the box, or within 5 pixels of its edge, do not count. Elsewhere the topmost
      // element must not belong to the box; where there is none, contains(null) is false.
      return points.filter(([x, y]) => isOutside(x, y) && element.contains(document.elementFromPoint(x, y)))
    })
    expect(covered, disguise).toEqual([])
  }
})

test('what messages may hold stays as it was written', async ({ page }) => {
  const kept = [
    '<b>a</b><br><p>b</p><i>c</i><em>d</em><strong>e</strong><pre>f\n  g</pre><ul><li>h</li></ul><ol><li>i</li></ol>',
    '<a href="mailto:ida@example.com" class="x">a</a><a href="/brand/dashboard">b</a>',
    '<img src="/favicon.svg" alt="a" width="10" height="20">',
    '<table border="1" width="90%"><tbody><tr><td style="text-align: right; width: 40px;" colspan="2">a</td></tr></tbody></table>',
  ]
  for (const markup of kept) {
    await show(page, markup)
    // A semicolon before a closing quote is dropped on both sides, so "width: 40px;" and "width:
    // 40px" are equal.
    expect((await box(page).innerHTML()).replace(/;(?=")/g, '')).toBe(markup.replace(/;(?=")/g, ''))
  }
  // Tags that may not stay lose their shell but not their text: "b" and "c" both survive, which
  // gives "a bc". A link with a target gains rel="noopener".
  const changed = [
    ['a <h1 title="x">b</h1><script>c</script>', 'a bc'],
    ['<b style="color: red" id="x">a</b>', '<b>a</b>'],
    [
      '<a href="https://a.example" target="x">a</a>',
      '<a href="https://a.example" target="x" rel="noopener">a</a>',
    ],
  ] as const
  for (const [markup, result] of changed) {
    await show(page, markup)
    expect(await box(page).innerHTML()).toBe(result)
  }
})

test('links and pictures in a text answer to mouse and keyboard', async ({ page }) => {
  await sample(page).getByRole('link', { name: 'Add funds' }).press('Enter')
  await expect(sample(page).getByRole('status')).toHaveText('/brand/dashboard for view_dashboard_menu')
  await sample(page).getByRole('button', { name: 'View Image' }).press('Enter')
  await expect(sample(page).getByRole('status')).toHaveText('/sandbox/files/tarn.svg')

  await show(page, '<a href="/brand/dashboard">our page</a>')
  // A mark on window outlives a change of route but not a new document, so finding it after the
  // click proves that the page was not loaded again.
  await page.evaluate(() => Object.assign(window, { isSamePage: true }))
  await box(page).getByRole('link').click()
  await expect(page).toHaveURL(/\/brand\/dashboard$/)
  expect(await page.evaluate(() => 'isSamePage' in window), 'without loading anew').toBe(true)
})

test('an address that people typed is a link only where it leads to a page', async ({ page, context }) => {
  await page.goto('/brand/widgets?only=OutsideLink')
  const links = page.getByRole('main')
  await expect(links.getByText('javascript:alert(1)')).toBeVisible()
  await expect(links.getByRole('listitem').getByRole('link')).toHaveCount(2)
  // The wait for the new tab starts together with the click; begun afterwards, it could miss the
  // event.
  const [tab] = await Promise.all([
    context.waitForEvent('page'),
    links.getByRole('link', { name: 'Logo' }).click(),
  ])
  await expect(tab).toHaveURL(/\/sandbox\/files\/tarn\.svg$/)
  expect(await tab.evaluate(() => window.opener)).toBeNull()
})

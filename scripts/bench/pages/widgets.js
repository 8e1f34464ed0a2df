/*
 * Times two widgets on their demonstration page, each opened alone through the `only` parameter: a
 * large table drawn again and again, and a virtual list dragged from top to bottom. Both loops run
 * inside the page and wait for a frame and a timeout after each step, so that the figures include
 * rendering.
 */
import { note, signIn } from '../browser.js'

export async function widgets() {
  const page = await signIn('nora')
  await page.goto('/brand/widgets?only=DataTable')
  const draws = await page
    .getByRole('button', { name: '100 rows of 30 columns' })
    .evaluate(async (button) => {
      const painted = () => new Promise((done) => requestAnimationFrame(() => setTimeout(done)))
      const times = []
      // The button draws the big table and the small one in turn.
      for (let press = 0; press < 18; press++) {
        const start = performance.now()
        button.click()
        await painted()
        // 100 rows of 30 columns make 3,000 cells; the small table has fewer and is left out. Of
        // 18 presses, 9 are kept.
        if (document.querySelectorAll('tbody td').length >= 3000) times.push(performance.now() - start)
      }
      return times
    })
  note('table of 100 rows and 30 columns', draws)

  await page.goto('/brand/widgets?only=VirtualScrollList')
  const jumps = await page
    .locator('.scroller')
    .first()
    .evaluate(async (list) => {
      const times = []
      for (let step = 1; step <= 80; step++) {
        const start = performance.now()
        // Each step moves by an eightieth of the height, about 125 of the 10,000 rows, so the rows
        // in view are all new. The browser stops the last step at the end of the list.
        list.scrollTop = (list.scrollHeight * step) / 80
        await new Promise((done) => requestAnimationFrame(() => setTimeout(done)))
        times.push(performance.now() - start)
      }
      return times
    })
  note('frame while 10,000 rows are dragged through', jumps)
}

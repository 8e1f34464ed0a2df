/*
 * Times work on lists that are already long: ticking recipients in a drawer and loading earlier
 * chat messages. Each list is first grown to about 1,000 entries, and only what happens from there
 * on is recorded.
 */
import { note, signIn } from '../browser.js'

export async function newsletterRecipients() {
  const page = await signIn('nora')
  await page.request.get('/a/outside/fill_recipients')
  await page.goto('/brand/newsLetters/sentBox/create')
  await page.getByRole('button', { name: 'Add recipients' }).click()
  const recipientTicks = await page.locator('.el-drawer.open .el-drawer__body').evaluate(async (drawer) => {
    const painted = () => new Promise((done) => requestAnimationFrame(() => setTimeout(done)))
    const boxes = drawer.getElementsByTagName('input')
    // The scroll happens while the argument is evaluated, before the wait begins; painted itself
    // ignores it.
    while (boxes.length < 1020) await painted(drawer.scrollTo(0, 1e7))
    const times = []
    // Boxes 1000 to 1019 give 20 tries, which is why the loop above waits for 1,020.
    for (let nth = 1000; nth < 1020; nth++) {
      const start = performance.now()
      boxes[nth].click()
      await painted()
      times.push(performance.now() - start)
    }
    return times
  })
  note('tick among 1,000 recipients', recipientTicks)
}

export async function olderMessages() {
  const page = await signIn('nora')
  await page.goto('/brand/dashboard?modal=chat&chatuid=40318')
  const prepends = await page.getByRole('button', { name: 'Earlier messages' }).evaluate(async (button) => {
    const list = button.closest('ol')
    const times = []
    while (list.children.length < 1200) {
      const before = list.children.length
      const start = performance.now()
      button.click()
      while (list.children.length === before) await new Promise(requestAnimationFrame)
      // Earlier loads only fill the list. With 50 messages a load, those starting at 1,000, 1,050,
      // 1,100 and 1,150 would count.
      if (before >= 1000) times.push(performance.now() - start)
    }
    return times
  })
  note('older page in front of 1,000 messages', prepends)
}

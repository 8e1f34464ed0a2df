/*
 * Times the report pages for both sides: the dashboard's opening, a year's report regrouped by
 * publisher, 100 orders drawn and then ticked, and 50 wide transactions. Page loads are read from
 * the page's own clock, which starts anew with each navigation; clicks are timed inside the page
 * from the click until enough rows or cells stand in the table. The sizes chosen and the counts
 * waited for belong together and must change together.
 */
import { note, signIn } from '../browser.js'

export async function brandReports() {
  const page = await signIn('nora')
  const visits = []
  for (let nth = 0; nth < 5; nth++) {
    await page.goto('/brand/dashboard')
    // Runs in the browser, so it can use nothing from this module. Both charts must have their
    // drawing and nothing in the main part may still be busy.
    const isComplete = () =>
      document.querySelectorAll('.chart .echarts svg').length === 2 &&
      !document.querySelector('main [aria-busy=true]')
    await page.waitForFunction(isComplete, undefined, { polling: 'raf' })
    visits.push(await page.evaluate(() => performance.now()))
  }
  note('dashboard of 50,000 orders, opened cold', visits)

  const toYear = Math.floor(Date.now() / 1000)
  // Stored before the report opens, so that it starts with 100 rows a page; the wait for 100
  // openers below relies on it.
  await page.evaluate(() => localStorage.setItem('11842-global-info', '{"reportPageSize":100}'))
  // The dates are in seconds: 364 days back, which makes 365 days with today counted.
  await page.goto(`/brand/reports/performance?start_date=${toYear - 364 * 86_400}&end_date=${toYear}`)
  await page.locator('tr.is-total').waitFor()
  await page.getByRole('button', { name: 'Arrange by' }).click()
  const byPublisher = await page.getByRole('treeitem', { name: 'Publisher' }).evaluate(async (option) => {
    const start = performance.now()
    option.click()
    while (
      document.querySelectorAll('.opener').length < 100 ||
      document.querySelector('main [aria-busy=true]')
    )
      await new Promise(requestAnimationFrame)
    return performance.now() - start
  })
  note('report of a year by publisher, 100 rows', byPublisher)

  await page.goto('/brand/reports/transaction')
  await page.locator('.pager .size').click()
  // One visit gives two figures: from the click to the hundredth row, and from there until the
  // ticks are painted.
  const [drawn, ticked] = await page.getByRole('option', { name: '100' }).evaluate(async (option) => {
    const painted = () => new Promise((done) => requestAnimationFrame(() => setTimeout(done)))
    const start = performance.now()
    option.click()
    while (document.querySelectorAll('.orders tbody tr').length < 100) await painted()
    const shown = performance.now()
    document.querySelector('.orders thead input').click()
    await painted()
    return [shown - start, performance.now() - shown]
  })
  note('100 orders', drawn)
  note('… all of them ticked', ticked)
}

export async function partnerTransactions() {
  const page = await signIn('ida')
  await page.goto('/partner/reports/performance?startdate=2000-01-01')
  await page.locator('.qx-strip > button').click()
  await page.getByRole('table', { name: 'Transactions' }).waitFor()
  await page.locator('.pager .size').click()
  const drawnAfter = await page.getByRole('option', { name: '50 a page' }).evaluate(async (option) => {
    const start = performance.now()
    option.click()
    // Counts cells instead of rows: 50 rows of 32 columns make 1,600.
    while (document.querySelectorAll('tbody td').length < 50 * 32) await new Promise(requestAnimationFrame)
    await new Promise((done) => setTimeout(done))
    return performance.now() - start
  })
  note('50 transactions of 32 columns', drawnAfter)
}

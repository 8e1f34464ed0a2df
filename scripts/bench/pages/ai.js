/*
 * Takes one signed-in page through three AI reports in turn, timing a cold opening, a change of
 * period and a PDF export.
 */
import { note, signIn } from '../browser.js'

export async function aiReports() {
  const page = await signIn('nora')
  await page.goto('/brand/ai-center/growth')
  await page.locator('.chart .echarts svg').waitFor()
  note('AI growth page, opened cold', await page.evaluate(() => performance.now()))
  await page.goto('/brand/ai-center/ai-publisher-insight')
  await page.locator('.chart .echarts svg').nth(2).waitFor()
  const halfYear = await page.getByText('Last 180 Days').evaluate(async (period) => {
    const start = performance.now()
    period.click()
    // The first frame passes before the busy sign is looked for, as the click may not have set it
    // yet.
    do await new Promise((painted) => requestAnimationFrame(() => setTimeout(painted)))
    while (document.querySelector('main [aria-busy=true]'))
    return performance.now() - start
  })
  note('media insights of 180 days', halfYear)
  await page.goto('/brand/ai-center/affiliate-health')
  await page.locator('.chart .echarts svg').nth(1).waitFor()
  // This clock runs in Node, where the download event arrives.
  const exportStart = performance.now()
  // Listening starts before the click, so a quick download isn't missed.
  await Promise.all([page.waitForEvent('download'), page.getByRole('button', { name: 'Export PDF' }).click()])
  note('AI report saved as a PDF', performance.now() - exportStart)
}

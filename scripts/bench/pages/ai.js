import { signIn } from '../browser.js'

export async function aiReports() {
  const page = await signIn('nora')
  await page.goto('/brand/ai-center/growth')
  await page.locator('.chart .echarts svg').waitFor()
  console.log(`AI growth page complete after ${await page.evaluate(() => Math.round(performance.now()))} ms`)
  await page.goto('/brand/ai-center/ai-publisher-insight')
  await page.locator('.chart .echarts svg').nth(2).waitFor()
  const halfYear = await page.getByText('Last 180 Days').evaluate(async (period) => {
    const start = performance.now()
    period.click()
    do await new Promise((painted) => requestAnimationFrame(() => setTimeout(painted)))
    while (document.querySelector('main [aria-busy=true]'))
    return performance.now() - start
  })
  console.log(`media insights complete at 180 days ${halfYear.toFixed(0)} ms after the click`)
  await page.goto('/brand/ai-center/affiliate-health')
  await page.locator('.chart .echarts svg').nth(1).waitFor()
  const exportStart = performance.now()
  await Promise.all([page.waitForEvent('download'), page.getByRole('button', { name: 'Export PDF' }).click()])
  console.log(`AI report saved as a PDF after ${Math.round(performance.now() - exportStart)} ms`)
}

import { defineConfig, devices } from '@playwright/test'
import { chromiumPath } from './scripts/chromium.js'

/** Journeys, local back end and browser tell the time by one clock, wherever the machine stands. */
process.env.TZ = 'UTC'

const port = Number(process.env.PORT ?? 4173)

/** The first two would load the address bar's own web pages for every test, at more cost than the page under test. */
const unwanted = ['WebUIOmniboxPopup', 'WebUIOmniboxAimPopup', 'SpareRendererForSitePerProcess']
/** Only the last such switch counts, so what Playwright turns off is named again. */
const disturbing = [
  'AvoidUnnecessaryBeforeUnloadCheckSync',
  'AvoidCorsURLLoaderRestartOnRedirect',
  'DestroyProfileOnBrowserClose',
  'HttpsUpgrades',
  'MediaRouter',
  'OptimizationHints',
  'PaintHolding',
  'ThirdPartyStoragePartitioning',
]
const args = [
  `--disable-features=${[...unwanted, ...disturbing].join()}`,
  // Drawing directly is cheaper than playing a graphics card.
  '--disable-gpu',
  '--disable-software-rasterizer',
]

const site = `--outDir .cache/site-${port}`
/** The production build, plus the page of widgets. `npm test` has made it already. */
const build = process.env.SITE_IS_BUILT ? '' : `vite build --mode test --logLevel error ${site} && `

export default defineConfig({
  testDir: 'tests',
  fullyParallel: true,
  // The browsers take nine tenths of the time, the one server thread the rest: it can serve more than half the cores.
  workers: '75%',
  forbidOnly: Boolean(process.env.CI),
  reporter: [['list']],
  // A wait ends as soon as it is met, so room costs nothing, and a busy machine needs it.
  timeout: 180_000,
  expect: { timeout: 30_000 },
  // What passes only the second time has a fault.
  retries: 0,
  use: {
    baseURL: `http://localhost:${port}`,
    actionTimeout: 30_000,
    navigationTimeout: 60_000,
    locale: 'en-US',
    launchOptions: { executablePath: chromiumPath, args },
    // Charts stand at once, and no carousel turns under a test's hands.
    reducedMotion: 'reduce',
    screenshot: 'only-on-failure',
  },
  projects: [
    { name: 'wide', use: { viewport: { width: 1440, height: 900 } }, grepInvert: /@phone/ },
    { name: 'phone', use: { ...devices['Pixel 7'], viewport: { width: 390, height: 844 } }, grep: /@phone/ },
  ],
  webServer: {
    command: `${build}vite preview ${site} --bypass-lock`,
    env: { PORT: String(port) },
    port,
    reuseExistingServer: !process.env.CI,
    timeout: 600_000,
  },
})

import { execSync } from 'node:child_process'
import { existsSync } from 'node:fs'
import { defineConfig, devices } from '@playwright/test'

const port = Number(process.env.PORT ?? 4173)

function findChromium() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM
  try {
    const names = 'chromium chromium-browser google-chrome google-chrome-stable'
    return execSync(`for name in ${names}; do command -v $name && break; done`, { encoding: 'utf8' }).trim()
  } catch {
    return undefined
  }
}

const executablePath = findChromium()
if (!executablePath || !existsSync(executablePath)) {
  throw new Error(
    'Browser tests need a Chromium: install one (`apt-get install chromium`) or name it in CHROMIUM.',
  )
}

export default defineConfig({
  testDir: 'tests',
  fullyParallel: true,
  forbidOnly: Boolean(process.env.CI),
  reporter: [['list']],
  timeout: 30_000,
  use: {
    baseURL: `http://localhost:${port}`,
    locale: 'en-US',
    launchOptions: { executablePath },
    screenshot: 'only-on-failure',
  },
  projects: [
    { name: 'wide', use: { viewport: { width: 1440, height: 900 } }, grepInvert: /@phone/ },
    { name: 'phone', use: { ...devices['Pixel 7'], viewport: { width: 390, height: 844 } }, grep: /@phone/ },
  ],
  webServer: {
    // The production build, plus the page of widgets.
    command: `vite build --mode test --outDir .cache/site-${port} && vite preview --outDir .cache/site-${port} --bypass-lock`,
    env: { PORT: String(port) },
    port,
    reuseExistingServer: !process.env.CI,
    timeout: 120_000,
  },
})

import { execSync } from 'node:child_process'

/** The first has no window round its pages, and needs a third of the processor time. */
const NAMES = 'chromium-headless-shell chromium chromium-browser google-chrome google-chrome-stable'

function findOnPath() {
  try {
    const find = `for name in ${NAMES}; do command -v $name && break; done`
    return execSync(find, { encoding: 'utf8' }).trim()
  } catch {
    return ''
  }
}

/** The browser for tests and benchmarks: named in CHROMIUM, or found on the machine. Without one Playwright starts its own. */
export const chromiumPath = process.env.CHROMIUM || findOnPath() || undefined

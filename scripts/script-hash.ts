import { createHash } from 'node:crypto'
import type { Plugin } from 'vite'

/** Writes down the hash by which a content security policy allows the page's inline script. */
export const scriptHash = (): Plugin => ({
  name: 'script-hash',
  apply: 'build',
  enforce: 'post',
  generateBundle(_, bundle) {
    const page = bundle['index.html']
    if (page?.type !== 'asset') return
    const [, script] = /<script>([^]*?)<\/script>/.exec(String(page.source)) ?? []
    const hash = createHash('sha256').update(script!).digest('base64')
    this.emitFile({ type: 'asset', fileName: 'script-hash.txt', source: `'sha256-${hash}'\n` })
  },
})

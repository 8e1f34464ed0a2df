import { readFile } from 'node:fs/promises'
import { resolve } from 'node:path'
import type { Plugin } from 'vite'

const fileName = 'doc/tracking-mermaid.js'
const read = () => readFile(resolve(import.meta.dirname, '../node_modules/mermaid/dist/mermaid.min.js'))

/** Puts the diagram renderer beside the static guides. It goes unbundled, so the application never shares a file with it. */
export const guideDiagrams = (): Plugin => ({
  name: 'guide-diagrams',
  configureServer({ middlewares }) {
    middlewares.use(`/${fileName}`, (_, response) => {
      response.setHeader('content-type', 'text/javascript')
      void read().then((script) => response.end(script))
    })
  },
  async generateBundle() {
    this.emitFile({ type: 'asset', fileName, source: await read() })
  },
})

import { fileURLToPath } from 'node:url'
import vue from '@vitejs/plugin-vue'
import { ElementPlusResolver } from 'unplugin-vue-components/resolvers'
import components from 'unplugin-vue-components/vite'
import { defineConfig } from 'vite'
import { chunkGroups } from './scripts/chunks.ts'
import { kitLayer } from './scripts/kit-layer.ts'
import { leanStart } from './scripts/lean-start.ts'
import { loadBeside } from './scripts/load-beside.ts'
import { OLDEST_BROWSERS, olderBrowsersStyles } from './scripts/older-browsers.js'
import { scriptHash } from './scripts/script-hash.ts'
import { sandbox } from './sandbox/plugin.ts'

const port = Number(process.env.PORT ?? 5173)
const folder = (path: string) => fileURLToPath(new URL(path, import.meta.url))

export default defineConfig({
  plugins: [
    vue(),
    // Controls of the kit are found by their tag, so that a page loads only those it shows.
    components({ dirs: [], dts: false, resolvers: [ElementPlusResolver({ importStyle: 'css' })] }),
    kitLayer(),
    leanStart(),
    loadBeside(),
    scriptHash(),
    sandbox(),
  ],
  resolve: { alias: { '@': folder('./src'), '~sandbox': folder('./sandbox') } },
  css: { postcss: { plugins: [olderBrowsersStyles] } },
  cacheDir: `.cache/vite-${port}`,
  // Builds for tests go there, and reload nobody's page.
  server: { port, strictPort: true, watch: { ignored: ['**/.cache/**'] } },
  preview: { port, strictPort: true },
  build: {
    target: OLDEST_BROWSERS,
    rolldownOptions: { output: { codeSplitting: { groups: chunkGroups() } } },
  },
})

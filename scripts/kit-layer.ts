import { existsSync, readdirSync } from 'node:fs'
import type { Plugin } from 'vite'

const components = new URL('../node_modules/element-plus/es/components/', import.meta.url)

/** Puts each of the kit's style files into a cascade layer, so that the application's own rules win wherever they load. */
export function kitLayer(): Plugin {
  return {
    name: 'kit-layer',
    enforce: 'pre',
    config() {
      const styles = readdirSync(components)
        .filter((name) => existsSync(new URL(`${name}/style/css.mjs`, components)))
        .map((name) => `element-plus/es/components/${name}/style/css`)
      // Prepared at the start: found one by one, each would reload the page of whoever develops.
      return { optimizeDeps: { include: ['element-plus', 'element-plus/es', ...styles] } }
    },
    transform(code, id) {
      if (!/element-plus\/theme-chalk\/.*\.css$/.test(id.split('?')[0]!)) return
      // A file of the kit may load before ours: each one says again which layer comes first.
      return { code: `@layer base, kit;@layer kit{${code.replace(/^@charset [^;]+;/, '')}}`, map: null }
    },
  }
}

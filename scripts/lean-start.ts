import type { Plugin } from 'vite'

/** Packages of one file: all that any page uses of them would load wherever a little is needed. */
const ONE_FILE = /^(@vueuse\/(core|shared)|@element-plus\/icons-vue)$/
/** Their users in the first view. */
const AT_START =
  /\/src\/(core|auth)\/|element-plus\/es\/(utils\/(browser|vue\/icon)|hooks\/use-id|components\/(message|button)\/)/
const COPY = '?start'

/** Keeps out of the first view what it would only load for the sake of other pages. */
export function leanStart(): Plugin {
  return {
    name: 'lean-start',
    apply: 'build',
    enforce: 'pre',
    // The start gets a copy of its own, which is shaken down to the few functions that it uses.
    resolveId: {
      filter: { id: ONE_FILE },
      async handler(name, importer = '') {
        if (!AT_START.test(importer) && !importer.endsWith(COPY)) return
        const found = await this.resolve(name, importer.replace(COPY, ''))
        return found && { ...found, id: found.id + COPY }
      },
    },
    // A button's `color` brings a colour library along. Ours take their colours from the look.
    load: {
      filter: { id: /element-plus\/es\/components\/button\/src\/button-custom\.mjs$/ },
      handler: () => 'export const useButtonCustomStyle = () => undefined',
    },
  }
}

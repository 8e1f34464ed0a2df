import type { Plugin } from 'vite'

/** Puts each of the kit's style files into a cascade layer, so that the application's own rules win wherever they load. */
export function kitLayer(): Plugin {
  return {
    name: 'kit-layer',
    enforce: 'pre',
    transform(code, id) {
      if (!/element-plus\/theme-chalk\/.*\.css$/.test(id.split('?')[0]!)) return
      // A file of the kit may load before ours: each one says again which layer comes first.
      return { code: `@layer base, kit;@layer kit{${code.replace(/^@charset [^;]+;/, '')}}`, map: null }
    },
  }
}

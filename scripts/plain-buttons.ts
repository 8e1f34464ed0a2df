import type { Plugin } from 'vite'

/**
 * The kit works out the shades of a button's own `color` with a library that would weigh a twentieth of the first
 * page. Our buttons take their colours from the theme, so they do without it, and `color` has no effect.
 */
export function plainButtons(): Plugin {
  const replacement = {
    name: 'plain-buttons',
    transform: (_: string, id: string) =>
      /element-plus\/es\/components\/button\/src\/button-custom\.mjs$/.test(id)
        ? `import { computed } from 'vue'\nexport const useButtonCustomStyle = () => computed(() => ({}))`
        : undefined,
  }
  return { ...replacement, config: () => ({ optimizeDeps: { rolldownOptions: { plugins: [replacement] } } }) }
}

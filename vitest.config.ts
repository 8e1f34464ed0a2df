import { fileURLToPath } from 'node:url'
import vue from '@vitejs/plugin-vue'
import { defineConfig } from 'vitest/config'

/** Node can't load style sheets, and no unit test looks at them. */
const withoutKitStyles = {
  name: 'without-kit-styles',
  enforce: 'pre' as const,
  resolveId: (id: string) => (/element-plus\/.*\/style\/css/.test(id) ? '\0no-styles' : null),
  load: (id: string) => (id === '\0no-styles' ? '' : null),
}

export default defineConfig({
  plugins: [vue(), withoutKitStyles],
  cacheDir: '.cache/vitest',
  resolve: {
    alias: {
      '@': fileURLToPath(new URL('./src', import.meta.url)),
      '~sandbox': fileURLToPath(new URL('./sandbox', import.meta.url)),
      // Its CommonJS build, which Node picks, leaves the kit's forms validating for ever.
      'async-validator': 'async-validator/dist-web/index.js',
    },
  },
  test: {
    environment: 'happy-dom',
    include: ['src/**/*.test.ts', 'sandbox/**/*.test.ts', 'scripts/*.test.ts'],
    // Room for a busy machine.
    testTimeout: 60_000,
    hookTimeout: 60_000,
    restoreMocks: true,
    unstubGlobals: true,
  },
})

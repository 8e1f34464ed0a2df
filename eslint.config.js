/*
 * Lints the Vue and TypeScript code with shared presets first and the project's own rules after
 * them, since in a flat config a later entry that sets the same rule for the same file wins.
 * Blocks with `files` narrow a rule to some folders: import layers for src and sandbox, limits on
 * router and `vue` imports for src, console and waiting rules for scripts and tests. Prettier's
 * config stands last, so that it can turn off formatting rules that earlier entries turned on.
 */
import pluginVue from 'eslint-plugin-vue'
import { defineConfigWithVueTs, vueTsConfigs } from '@vue/eslint-config-typescript'
import prettier from 'eslint-config-prettier'
import { importRule } from './scripts/import-rule.js'
import { olderBrowsersLint } from './scripts/older-browsers.js'
import { scopedStyles } from './scripts/lint-styles.js'

/**
 * An entry with nothing but `ignores`, like the first, takes those folders out of linting
 * altogether. The block for pageNames.ts and routerTypes.ts can lift `no-restricted-imports`
 * because it follows the one that sets it for src; moved above it, it would have no effect.
 */
export default defineConfigWithVueTs(
  { ignores: ['dist', '.cache', 'playwright-report', 'test-results'] },
  pluginVue.configs['flat/recommended'],
  vueTsConfigs.recommended,
  {
    rules: {
      'vue/no-v-html': 'error',
      'vue/multi-word-component-names': 'off',
      'vue/require-default-prop': 'off',
      'vue/component-name-in-template-casing': [
        'error',
        'PascalCase',
        {
          registeredComponentsOnly: false,
          ignores: ['/^el-/', '/^router-/', 'component', 'template', 'transition', 'slot'],
        },
      ],
      'no-console': ['error', { allow: ['warn', 'error'] }],
      eqeqeq: ['error', 'smart'],
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_' }],
    },
  },
  {
    files: ['src/**', 'sandbox/**'],
    plugins: { layers: { rules: { imports: importRule } } },
    rules: { 'layers/imports': 'error' },
  },
  {
    files: ['src/**'],
    rules: {
      'no-restricted-imports': [
        'error',
        {
          name: 'vue-router',
          importNames: ['RouteLocationRaw', 'RouteLocationNamedRaw', 'RouterLink'],
          message: 'These take any name. Use PageLocation, NamedPage, or <RouterLink> without an import.',
        },
      ],
    },
  },
  { files: ['src/core/{pages/pageNames,router/routerTypes}.ts'], rules: { 'no-restricted-imports': 'off' } },
  { files: ['scripts/**', 'sandbox/**', 'tests/**'], rules: { 'no-console': 'off' } },
  {
    files: ['tests/**'],
    rules: {
      'no-restricted-properties': [
        'error',
        { property: 'waitForTimeout', message: 'Use world.hold, world.settled or page.clock.' },
      ],
    },
  },
  olderBrowsersLint,
  {
    files: ['src/**'],
    ignores: ['src/core/lazy.ts'],
    rules: {
      // Under the name of its own that the rule has here, it stands beside the limits on the router.
      '@typescript-eslint/no-restricted-imports': [
        'error',
        { name: 'vue', importNames: ['defineAsyncComponent'], message: 'Use `lazy` of core/lazy.' },
      ],
    },
  },
  {
    files: ['src/**/*.vue'],
    plugins: { styles: { rules: { scoped: scopedStyles } } },
    rules: { 'styles/scoped': 'error' },
  },
  prettier,
)

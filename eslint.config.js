import pluginVue from 'eslint-plugin-vue'
import { defineConfigWithVueTs, vueTsConfigs } from '@vue/eslint-config-typescript'
import prettier from 'eslint-config-prettier'

const areas = ['auth', 'partner', 'brand', 'messaging', 'devdocs', 'portals', 'app']
const within = (...folders) => folders.map((folder) => `@/${folder}/**`)

/** Imports go one way: areas use shared, shared uses core. */
const mayNotImport = (files, patterns, message) => ({
  files,
  rules: { 'no-restricted-imports': ['error', { patterns: [{ group: patterns, message }] }] },
})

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
  mayNotImport(
    ['src/**'],
    ['~sandbox/**', '**/sandbox/**'],
    'The application never knows of the local back end.',
  ),
  mayNotImport(
    ['src/core/**'],
    [...within('shared', ...areas), '~sandbox/**'],
    'core stands below everything else.',
  ),
  mayNotImport(['src/shared/**'], [...within(...areas), '~sandbox/**'], 'shared may use core only.'),
  { files: ['scripts/**', 'sandbox/**', 'tests/**'], rules: { 'no-console': 'off' } },
  prettier,
)

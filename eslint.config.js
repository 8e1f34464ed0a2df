import pluginVue from 'eslint-plugin-vue'
import { defineConfigWithVueTs, vueTsConfigs } from '@vue/eslint-config-typescript'
import prettier from 'eslint-config-prettier'
import { olderBrowsersLint } from './scripts/older-browsers.js'
import { scopedStyles } from './scripts/lint-styles.js'

const areas = ['auth', 'partner', 'brand', 'messaging', 'devdocs', 'portals', 'app']
const within = (...folders) => folders.map((folder) => `@/${folder}/**`)

/** The last rule for a file takes the place of those before, so each names all that is out of bounds. */
const mayNotImport = (files, group = [], message = '') => ({
  files,
  rules: {
    'no-restricted-imports': [
      'error',
      {
        patterns: [
          {
            group: ['~sandbox/**', '**/sandbox/**'],
            message: 'The application never knows of the local back end.',
          },
          ...(group.length ? [{ group, message }] : []),
        ],
      },
    ],
  },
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
  mayNotImport(['src/**']),
  mayNotImport(['src/core/**'], within('shared', ...areas), 'core stands below everything else.'),
  mayNotImport(['src/shared/**'], within(...areas), 'shared may use core only.'),
  ...areas.map((area) =>
    mayNotImport(
      [`src/${area}/**`],
      areas.filter((other) => other !== area).map((other) => `@/${other}/*/**`),
      'Use another area through its index.ts.',
    ),
  ),
  { files: ['scripts/**', 'sandbox/**', 'tests/**'], rules: { 'no-console': 'off' } },
  olderBrowsersLint,
  {
    files: ['src/**'],
    ignores: ['src/core/lazy.ts'],
    rules: {
      // Under the name of its own that the rule has here, it stands beside the limits between folders.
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

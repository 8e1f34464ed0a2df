// @vitest-environment node
import path from 'node:path'
import { Linter } from 'eslint'
import { expect, it } from 'vitest'
import { importRule } from './import-rule.js'

/**
 * The pattern is needed because ESLint by itself takes only JavaScript files. No TypeScript parser
 * is set, so the samples below must be plain JavaScript.
 */
const config = {
  files: ['**/*.ts'],
  plugins: { own: { rules: { imports: importRule } } },
  rules: { 'own/imports': 'error' },
} as Linter.Config

// Each row has a file under `src` without its ending, its code, and the one fault expected or
// none. A path with `../sandbox` climbs out of `src` when joined. The importing files need not
// exist, but `../catalogue` passes only while that folder has an `index.ts` on the disk.
it.each([
  ['core/api/a', "import '../../shared/lists/usePages'", 'core'],
  ['core/api/a', "import '../router/guards'", 'floor'],
  ['core/timing', "import './storage'", 'floor'],
  ['core/router/a', "import '../api'; import '../timing'; import './guards'", undefined],
  ['core/a', "import('@/auth')", 'core'],
  ['shared/lists/a', "export * from '../../partner/catalogue'", 'shared'],
  ['main', "import('../sandbox/plugin')", 'sandbox'],
  ['brand/partners/a', "import '~sandbox/plugin'", 'sandbox'],
  ['partner/dashboard/a', "import '../catalogue/brands.api'", 'feature'],
  ['partner/dashboard/a', 'import(`@/partner/catalogue/tabs/${tab}.vue`)', 'feature'],
  ['partner/dashboard/a', "import '@/partner/dashboard/../catalogue/texts'", 'feature'],
  ['brand/dashboard/a', "export { t } from '@/auth/texts'", 'feature'],
  ['brand/dashboard/a', "import '@/routes.brand'", 'feature'],
  ['brand/partners/index', "export { default as List } from './list/MyPartners.vue'", 'eager'],
  ['brand/partners/index', "import('./list/MyPartners.vue')", undefined],
  ['partner/dashboard/a', "import '../catalogue'; import '@/auth/signup'; import 'vue'", undefined],
  [
    'auth/login/a',
    "import '../phone/texts'; import '@/shared/lists/usePages'; import '@/core/bus'",
    undefined,
  ],
  ['../sandbox/brand/a', "import '~sandbox/partner/invites'", 'answers'],
  ['../sandbox/world/a', "import '../brand/todo.actions'", 'answers'],
  ['../sandbox/core/a', "import '../world/search/agent'", 'answers'],
  [
    '../sandbox/brand/a',
    "import '~sandbox/world/search/agent'; import '~sandbox/core'; import './b'",
    undefined,
  ],
])('in %s, %s: %s', (file, code, fault) => {
  // The path is relative, so the rule settles it against the working directory: the tests must run
  // from the project's root.
  const found = new Linter().verify(code, config, path.join('src', `${file}.ts`))
  // A parse error has no message id, so its text appears instead and explains the failure. Whole
  // lists are compared, so a second fault fails too.
  expect(found.map(({ messageId, message }) => messageId ?? message)).toEqual(fault ? [fault] : [])
})

/*
 * Checks which wording wins for a key and how gaps are filled. The tests share one `$i18n`, so
 * packs, overrides and locale outlive the test that set them, and the order of steps matters.
 */
import { describe, expect, it } from 'vitest'
import { $i18n, defineTexts, fillText } from './texts'

const t = defineTexts({ TEST_HELLO: 'Hello', TEST_ONLY_EN: 'Only here', TEST_BLANK: ' ' }, async () => ({
  default: { TEST_HELLO: '你好' },
}))

describe('which wording wins', () => {
  // Thai '你好' has ideographs and gives way to the English base; Chinese 'Hi' equals the English
  // pack, counts as untranslated and gives way to '你好'.
  it.each([
    ['en', {}, 'Hello'],
    ['en', { en: { TEST_HELLO: 'Hi' } }, 'Hi'],
    ['en', { en: { TEST_HELLO: ' ' } }, 'Hello'],
    ['th', { th: { TEST_HELLO: 'สวัสดี' } }, 'สวัสดี'],
    ['th', { th: { TEST_HELLO: '你好' } }, 'Hello'],
    ['zh', { zh: { TEST_HELLO: '您好' } }, '您好'],
    ['zh', { zh: { TEST_HELLO: 'Hello' } }, '你好'],
    ['zh', { en: { TEST_HELLO: 'Hi' }, zh: { TEST_HELLO: 'Hi' } }, '你好'],
  ])('%s with %o: %s', async (lang, packs: Record<string, Record<string, string>>, expected) => {
    // Only this locale starts the loading of the Chinese table, which the last cases read.
    $i18n.setLocale('zh')
    await $i18n.ready()
    // An empty pack wipes what the case before left behind.
    for (const code of ['en', 'th', 'zh']) $i18n.setPack(code, packs[code] ?? {})
    $i18n.setLocale(lang)
    expect(t('TEST_HELLO')).toBe(expected)
  })

  it('takes the English pack before the English base where Chinese has nothing', () => {
    $i18n.setPack('en', { TEST_ONLY_EN: 'From the server' })
    $i18n.setLocale('zh')
    expect(t('TEST_ONLY_EN')).toBe('From the server')
  })

  it('lets the sibling platform speak for itself in every language', () => {
    $i18n.setPack('zh', { TEST_HELLO: '您好' })
    $i18n.setOverrides({ TEST_HELLO: 'Hello from Vostramelite' })
    $i18n.setLocale('zh')
    expect(t('TEST_HELLO')).toBe('Hello from Vostramelite')
    // Left in place, the override would win in later tests too.
    $i18n.setOverrides({})
  })
})

it('lets two areas word one key each its own way, until the server words it for both', async () => {
  const orders = defineTexts({ TEST_TITLE: 'Orders', COMMON_SAVE: 'Keep' }, async () => ({
    default: { TEST_TITLE: '订单' },
  }))
  // Without a Chinese table, this area stays at 'Bills' in Chinese until a pack has the key.
  const bills = defineTexts({ TEST_TITLE: 'Bills' })
  const titles = () => [orders('TEST_TITLE'), bills('TEST_TITLE')]

  $i18n.setLocale('en')
  expect(titles()).toEqual(['Orders', 'Bills'])
  expect([orders('COMMON_SAVE'), bills('COMMON_SAVE')]).toEqual(['Keep', 'Save'])
  // `t` belongs to an area without this key, so the key itself comes back.
  expect(t.fromServer('TEST_TITLE')).toBe('TEST_TITLE')
  $i18n.setLocale('zh')
  await $i18n.ready()
  expect(titles()).toEqual(['订单', 'Bills'])
  $i18n.setPack('zh', { TEST_TITLE: '标题' })
  expect(titles()).toEqual(['标题', '标题'])
})

// A bar parts two forms only when a count is given: 3 takes the second, 1 the first, 0 again the
// second. Unknown gaps stay as written.
it.each([
  ['{name} has {count} links', { name: 'Ida', count: 2 }, 'Ida has 2 links'],
  ['{0} of {1}', [1, 9], '1 of 9'],
  ['{0} link | {0} links', 3, '3 links'],
  ['one | {n} many', 1, 'one'],
  ['one | {n} many', 0, '0 many'],
  ['A | B stays', undefined, 'A | B stays'],
  ['A | B stays for {name}', { name: 'us' }, 'A | B stays for us'],
  ['me@home {unknown} {', { name: 'x' }, 'me@home {unknown} {'],
])('fills %s', (text, values, expected) => {
  expect(fillText(text, values)).toBe(expected)
})

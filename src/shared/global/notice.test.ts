import { expect, it } from 'vitest'
import { noticeAddress } from './notice'

it.each([
  ['/brand/reports/performance', 'en', '/brand/reports/performance?source=notice'],
  ['/brand/reports/performance?id=4', 'zh', '/zh/brand/reports/performance?id=4&source=notice'],
  ['/zh/brand/billing#due', 'zh', '/zh/brand/billing#due'],
  ['/brand/billing', 'zh', '/zh/brand/billing'],
  ['https://help.example/a?b=1', 'zh', 'https://help.example/a?b=1'],
  ['//help.example/a', 'zh', 'http://help.example/a'],
  ['javascript:alert(1)', 'en', undefined],
  ['https://', 'en', undefined],
])('%s in %s leads to %s', (link, lang, expected) => {
  expect(noticeAddress(link, lang)).toBe(expected)
})

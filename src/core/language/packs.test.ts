/*
 * Checks that a lost English answer leaves the cached Chinese pack in use and in storage, while a
 * refusal or a pack lets the new one replace it.
 */
import { expect, it, vi } from 'vitest'
import { done, failed } from '../answer'
import { ApiClient } from '../api/client'
import { defineTexts } from '../i18n/texts'
import { local } from '../storage'
import { languagePackLoader } from './packs'

const pack = (text: string) => done({ data: { COMMON_SAVE: text } })

it.each([
  ['no answer', failed('unanswered', ''), '缓存'],
  ['a refusal', failed('refused', 'Token is empty'), '新的'],
  ['a pack', pack('Keep'), '新的'],
])('takes the Chinese pack only when the English one was answered too: %s', async (_, english, expected) => {
  history.replaceState(null, '', '/brand/login')
  local.write('qx_i18n_cache_zh', JSON.stringify({ data: { COMMON_SAVE: '缓存' } }))
  // The loader asks for Chinese first, so the first mocked answer is the Chinese one.
  vi.spyOn(ApiClient, 'get').mockResolvedValueOnce(pack('新的')).mockResolvedValueOnce(english)
  await languagePackLoader('zh')
  // An empty table makes the lookup rest on packs and common texts.
  expect(defineTexts({})('COMMON_SAVE')).toBe(expected)
  expect(local.read('qx_i18n_cache_zh')).toContain(expected)
})

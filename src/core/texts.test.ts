import { expect, it, vi } from 'vitest'
import { applyPlatform } from './hosts'
import { APP_CONFIG } from './settings'
import { t } from './texts'
import { $i18n } from './i18n/texts'

it("never names the main platform on the sibling's host", () => {
  vi.spyOn(APP_CONFIG, 'SECOND_LEVEL_HOST', 'get').mockReturnValue(location.origin)
  applyPlatform()
  $i18n.setPack('en', { COMMON_HELP: 'Ask Quillanderix about {0}' })

  expect(t('START_FAILED')).toBe('Vostramelite could not start')
  expect(t('COMMON_HELP', ['Quillanderix Fans'])).toBe('Ask Vostramelite about Quillanderix Fans')
  expect(document.title).toBe('Vostramelite')
  expect(document.querySelector('link[rel=icon]')?.getAttribute('href')).toBe('/favicon1.png')
})

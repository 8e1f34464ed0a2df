import { $i18n } from '@/core/i18n/texts'
import { switchLang } from '@/core/language/switchLang'

let picked = ''

/** A language chosen before signing in is meant to stay afterwards. */
export function pickLang(code: string) {
  if (code === $i18n.locale) return
  picked = code
  void switchLang(code)
}

export function takePickedLang() {
  const code = picked
  picked = ''
  return code
}

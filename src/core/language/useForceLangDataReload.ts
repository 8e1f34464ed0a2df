import { watch } from 'vue'
import { $i18n } from '../i18n/texts'

/** Names that the server writes, such as those of categories, come in the language they were asked in: ask again. */
export const useForceLangDataReload = (reload: () => unknown) =>
  watch(
    () => $i18n.locale,
    () => void reload(),
  )

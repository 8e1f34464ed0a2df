import { shallowRef } from 'vue'
import { platformName } from '../hosts'
import { commonTexts } from './commonTexts'
import { DEFAULT_LANG } from './languages'

export type TextTable = Readonly<Record<string, string>>
/** What fills a text's gaps: `{name}` by name, `{0}` by place; `count` also chooses between "one | many". A lone number is both `count` and `{0}`. */
export type TextValues = Readonly<Record<string, string | number>> | readonly (string | number)[] | number

/** The client's own wordings of one area; the Chinese ones come when they are first needed. */
interface Wordings {
  en: TextTable
  zh?: TextTable
}
type ChineseTable = [area: Wordings, load: () => Promise<{ default: TextTable }>]

const common: Wordings = { en: commonTexts }
/** The server's wordings by language. */
const packs: Record<string, TextTable> = {}
/** Wordings that win over every other, such as the sibling platform's. */
let overrides: TextTable = {}

const locale = shallowRef<string>(DEFAULT_LANG)
const changes = shallowRef(0)
const loading = new Set<Promise<void>>()
/** Chinese wordings not needed yet; they load when somebody first reads Chinese. */
const chineseTables: ChineseTable[] = [[common, () => import('./commonTexts.zh')]]

const isBlank = (text: string | undefined) => !text?.trim()
const hasIdeograph = (text: string) => /[\u4e00-\u9fff]/.test(text)

/** Which wording of a text wins: an override, the server's, the area's own, the common one. */
function chooseText(area: Wordings, key: string, language: string): string | undefined {
  const english = area.en[key] ?? common.en[key]
  let fromPack: string | undefined = packs[language]?.[key]
  const rest = [english, packs.en?.[key]]
  if (language === 'zh') {
    const isUntranslated = fromPack === english || fromPack === packs.en?.[key]
    if (isUntranslated) fromPack = undefined
    rest.unshift(area.zh?.[key], common.zh?.[key], packs.en?.[key])
  } else if (fromPack && hasIdeograph(fromPack) && !isBlank(english)) {
    fromPack = undefined
  }
  const chosen = [overrides[key], fromPack, ...rest].find((text) => !isBlank(text))
  // Packs are written for the main platform, and the sibling's partners never read its name.
  return chosen?.replaceAll('Quillanderix', platformName())
}

/** Fills the gaps; every other character, braces and bars included, is shown as it stands. */
export function fillText(text: string, values?: TextValues) {
  if (values === undefined) return text
  const given = typeof values === 'number' ? { count: values, n: values, 0: values } : values
  const named = given as Record<string, string | number>
  if ('count' in given) {
    const forms = text.split(' | ')
    if (forms.length === 2) text = forms[Number(named.count) === 1 ? 0 : 1]!
  }
  return text.replace(/\{\s*(\w+)\s*\}/g, (gap, name: string) => String(named[name] ?? gap))
}

function translator(area: Wordings) {
  const found = new Map<string, string>()
  let foundAt = 0
  return (key: string, values?: TextValues) => {
    if (foundAt !== changes.value) found.clear()
    foundAt = changes.value
    if (!found.has(key)) found.set(key, chooseText(area, key, locale.value) ?? key)
    return fillText(found.get(key)!, values)
  }
}

const refresh = () => void changes.value++

/** The application's language and wordings; read while drawing, every text follows a change by itself. */
export const $i18n = {
  get locale() {
    return locale.value
  },
  setLocale(code: string) {
    locale.value = code
    if (code === 'zh') chineseTables.splice(0).forEach(loadChinese)
    refresh()
  },
  setPack(code: string, pack: TextTable) {
    packs[code] = pack
    refresh()
  },
  getPack: (code: string): TextTable | undefined => packs[code],
  setOverrides(table: TextTable) {
    overrides = table
    refresh()
  },
  /** Resolves when no wording is on its way, so that a page opens in its language. */
  async ready() {
    await Promise.all(loading)
  },
}

function loadChinese([area, table]: ChineseTable) {
  const job = table().then(
    ({ default: texts }) => {
      area.zh = texts
      refresh()
    },
    () => undefined,
  )
  loading.add(job)
  void job.then(() => loading.delete(job))
}

interface Translate<Key extends string> {
  (key: Key, values?: TextValues): string
  /** For a key that the server sent; one that nobody knows is shown as it stands. */
  fromServer(key: string, values?: TextValues): string
  has(key: string): key is Key
}

/**
 * Declares the texts of an area and gives back its `t`, which takes these keys, the common ones and no others:
 * whoever can name a text has loaded it. Areas that name the same key word it alike, as the packs do.
 */
export function defineTexts<const Table extends TextTable>(
  english: Table,
  chinese?: () => Promise<{ default: Partial<Record<keyof Table, string>> }>,
) {
  const area: Wordings = { en: english }
  if (chinese) {
    const table = [area, chinese] as ChineseTable
    if (locale.value === 'zh') loadChinese(table)
    else chineseTables.push(table)
  }
  const t = translator(area)
  const has = (key: string) => Object.hasOwn(english, key) || Object.hasOwn(commonTexts, key)
  return Object.assign(t, { fromServer: t, has }) as Translate<
    (keyof Table & string) | keyof typeof commonTexts
  >
}

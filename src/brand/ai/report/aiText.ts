import { $i18n } from '@/core/i18n/texts'

const NUMBER = String.raw`(\d+(?:\.\d+)?)`

/** Each rule works on what the one before it left, so longer phrases come before those inside them. */
const rules: [RegExp, string][] = [
  [/(?:沉睡|休眠|不活跃)合作伙伴|(?:沉睡|休眠)伙伴/g, '潜力合作伙伴'],
  [/\b(?:dormant|inactive) partners?\b/gi, 'potential partners'],
  [/作废/g, '无效'],
  [/无效率/g, '无效订单占比'],
  [/实际费率/g, '平均佣金比'],
  [
    new RegExp(String.raw`${NUMBER}%\s*至\s*${NUMBER}%多档费率支持灵活激励`, 'g'),
    '存在$1%-$2%的多层次佣金激励',
  ],
  [/(\d[\d,]*(?:\.\d+)?)\s*元/g, '$$$1'],
  [/发布者/g, '媒体'],
  [/影响者/g, '红人'],
  [/达人合作伙伴/g, '红人合作伙伴'],
  [/加快审核待[定审]订单/g, '订单状态分布（含 New）'],
  [/加快审核订单/g, '订单状态分布'],
  [/关注待确认订单进度/g, '订单状态分布仅供参考'],
  [/关注待确认订单/g, '订单状态分布（含 New）'],
  [/请尽快审核?/g, '无需商家审核'],
  [/(\d+)\s*单待审/g, '$1 单 New'],
  [/Speed up reviewing pending orders/gi, 'Order status distribution (includes New)'],
  [/Monitor awaiting-confirmation orders/gi, 'Order status distribution is informational only'],
  [/Please monitor order confirmation progress/gi, 'No merchant confirmation required'],
  [/Please review (?:them |the orders )?as soon as possible/gi, 'No merchant review required'],
  [/(\d+)\s*orders pending review/gi, '$1 New orders'],
]

/** Makes the AI speak the platform's terms. */
export function normalizeAiText<Value>(value: Value): string | NonNullable<Value> {
  if (typeof value !== 'string') return value || ''
  return rules.reduce<string>((text, [wording, ours]) => text.replace(wording, ours), value)
}

/** Reports are written in two languages; readers of any other get English. */
export const reportLocale = () => ($i18n.locale === 'zh' ? 'zh' : 'en')

/** The first of a record's texts that is there, in the reader's language or else in English. */
export function pickLocalizedText(record: object | null | undefined, ...bases: string[]): string {
  const fields = (record ?? {}) as Record<string, string | undefined>
  return normalizeAiText(
    bases.map((base) => fields[`${base}_${reportLocale()}`] || fields[`${base}_en`]).find(Boolean),
  )
}

/** For what comes as a plain text or as a record of texts. */
export const textOf = (entry: string | object | null | undefined, ...bases: string[]) =>
  typeof entry === 'string' ? entry : pickLocalizedText(entry, ...bases)

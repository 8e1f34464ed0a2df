/** A blank of a label stands for any white space. */
const pattern = (label: string) => label.replaceAll(' ', '\\s')

/**
 * Labels go into the expression unescaped, so they must not hold characters special to it. The s
 * flag lets a part run over several lines.
 */
function partsOf(text: string, flags: string) {
  // Gives undefined where nothing matches but an empty string where the part is blank; callers
  // rely on the difference.
  const find = (source: string) => new RegExp(source, `s${flags}`).exec(text)?.[1]?.trim()
  return {
    between: (first: string, second: string) => find(`${pattern(first)}(.*)${pattern(second)}`),
    after: (label: string) => find(`${pattern(label)}(.*)`),
    before: (label: string) => find(`^(.*)${pattern(label)}`),
  }
}

const [LONG_TAIL, BLOCKBUSTER, META] = ['Long Tail Keywords:', 'Blockbuster Keywords:', 'Meta Description:']

/** Nothing where the labels are missing. `blog` is what stands before them. */
export function parseKeywords(text: string) {
  const { between, after, before } = partsOf(text, 'i')
  const longTail = between(LONG_TAIL, BLOCKBUSTER)
  // A blank part between the two labels counts as missing too.
  if (!longTail) return
  return {
    longTail,
    blockbuster: between(BLOCKBUSTER, META) ?? after(BLOCKBUSTER) ?? '',
    desc: after(META) ?? '',
    blog: before(LONG_TAIL) ?? '',
  }
}

const FAQ_HEADINGS = ['Frequently Asked Questions', 'FAQs']

/** The blog goes on after its FAQs. */
export function parseArticle(text: string) {
  const { between, after, before } = partsOf(text, '')
  // Tries the nearest ends first: up to the conclusion, then up to the meta description, and only
  // then to the end of the text.
  const faqs = [
    ...['Conclusion', 'Meta Description'].flatMap((end) =>
      FAQ_HEADINGS.map((heading) => between(heading, end)),
    ),
    ...FAQ_HEADINGS.map(after),
  ].find(Boolean)
  // Tests for undefined, since a text that opens with its FAQs has an empty but valid part before
  // them.
  const blog = FAQ_HEADINGS.map(before).find((part) => part !== undefined) ?? text.trim()
  const isConcluded = FAQ_HEADINGS.some((heading) => between(heading, 'Conclusion') !== undefined)
  // The greedy match above also ends at the last Conclusion. From "Body FAQs: Why? Conclusion End
  // Meta Description: x" this keeps "Conclusion End".
  const ending = isConcluded
    ? text
        .slice(text.lastIndexOf('Conclusion'))
        .split(/Meta\sDescription/)[0]!
        .trim()
    : ''
  return {
    faqs: faqs?.replace(/^:\s*/, '') ?? '',
    blog: [blog, ending].filter(Boolean).join('\n\n'),
  }
}

export const withoutScheduleLabel = (text: string) => text.replace(/Content Schedule:\s/, '').trim()

/** Weeks of seven lines without their list marks; the last may be shorter. */
export function parseSchedule(text: string) {
  // Blank lines go before the weeks are counted, so they take no place in one. "- 2. b" becomes
  // "b".
  const lines = withoutScheduleLabel(text)
    .split('\n')
    .map((line) => line.replace(/^\s*-*\s*(\d+\.+(?!\d))?/, '').trim())
    .filter(Boolean)
  return Array.from({ length: Math.ceil(lines.length / 7) }, (_, week) => lines.slice(week * 7, week * 7 + 7))
}

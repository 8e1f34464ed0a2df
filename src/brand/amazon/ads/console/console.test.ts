/*
 * Checks the pure functions of the console: the card built from a metric, the choice of a
 * diagnosis text, and the markup made from Markdown. Card cases are matched in part, so a field
 * that a case doesn't name isn't judged, and Markdown cases look for a fragment of the output.
 */
import { expect, it } from 'vitest'
import { renderMarkdown } from './renderMarkdown'
import { buildCard, getDiagnosisText } from './spillover'

// Of nine points the last eight count: four times 2 and four times 4 make 24, so the average is 3,
// and 99 goes along with its label 0. In the last case the first point has `num`, so the 9 under
// `value` is read as 0.
it.each([
  [undefined, 'percent', { displayValue: '0%', trendText: '', current: [] }],
  [{ current_avg: 0.12345, up_down_rate: 0 }, 'percent', { displayValue: '12.35%', trendText: '+0%' }],
  [{ current_avg: '1234.5', up_down_rate: -1.2 }, 'dollar', { displayValue: '1.2K', trendText: '-1.2%' }],
  [{ current_avg: 12345.6, up_down_rate: 3.456 }, 'int', { displayValue: '12,346', trendText: '+3.46%' }],
  [{ current: [4, 8], current_avg: null }, 'int', { displayValue: '0' }],
  [{ current: [99, 2, 2, 2, 2, 4, 4, 4, 4] }, 'int', { displayValue: '3', currentDates: [...'12345678'] }],
  [
    {
      previous: [
        { num: '3', date: 'May' },
        { value: 9, date: 'June' },
      ],
    },
    'int',
    { previous: [3, 0], previousDates: ['May', 'June'] },
  ],
] satisfies [Parameters<typeof buildCard>[0], Parameters<typeof buildCard>[1], object][])(
  'the card of %j',
  (metric, format, card) => expect(buildCard(metric, format)).toMatchObject(card),
)

it("takes the reader's diagnosis, or the one there is", () => {
  expect(getDiagnosisText({ en: 'a', zh: 'b' }, 'ZH-cn')).toBe('b')
  expect(getDiagnosisText({ zh: 'b' }, 'en')).toBe('b')
})

it.each([
  ['one\ntwo', 'one<br>'],
  ['3. a\n5. b', '<li value="5">b'],
  ['<script>x</script>', '&lt;script&gt;'],
  ['[a](javascript:x)', '<p>[a](javascript:x)</p>'],
  ['[](https://a.example/b_c_d)', 'target="_blank">https://a.example/b_c_d</a>'],
  ['`a_b_c`', '<code>a_b_c</code>'],
  ['![](https://a.example/b.png)', 'alt="图片"'],
  ['text\n---', '<p>text</p>\n<hr>'],
])('renders %j', (source, html) => expect(renderMarkdown(source)).toContain(html))

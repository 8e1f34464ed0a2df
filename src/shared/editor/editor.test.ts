import { expect, test } from 'vitest'
import { htmlToPlainText, isEmptyBody, plainTextToHtml, toStored } from './body'
import { fileProblem } from './files'
import { toolKeys } from './frame'
import { allTools } from './tools'

test.each([
  [undefined, ''],
  [`a < b & "c" > 'd' &lt;`, 'a &lt; b &amp; &quot;c&quot; &gt; &#39;d&#39; &amp;lt;'],
  ['a\r\nb\rc\nd', 'a<br>b<br>c<br>d'],
])('the plain text %j as HTML', (text, html) => expect(plainTextToHtml(text)).toBe(html))

test.each([
  [null, ''],
  ['<p>One <b>word</b></p><P>two<BR />three</P >', 'One word\ntwo\nthree'],
  ['&amp;lt; &LT;b&gt;&nbsp;&#39;', "&lt; <b> '"],
  [`<p>a</p>${'<p><br></p>'.repeat(5)}<p>b</p>`, 'a\n\nb'],
])('the HTML %j as plain text', (html, text) => expect(htmlToPlainText(html)).toBe(text))

test('a long text that never ends its tags holds nobody up', () => {
  const text = `a<br${' '.repeat(150_000)}${'<'.repeat(150_000)}b`
  expect(htmlToPlainText(text) === text).toBe(true)
})

test.each([
  ['<p> &nbsp;</p><p><br></p>', true],
  ['<p>&lt;</p>', false],
  ['<p><img src="a.png"></p>', false],
  ['<p><a data-w-e-type="attachment"></a></p>', false],
])('%s is empty: %s', (html, isEmpty) => expect(isEmptyBody(html)).toBe(isEmpty))

test('what looks like a tag in the name of a file stays a name', () => {
  expect(toStored('<p><a download="<th>.pdf">x</a></p><p></p>')).toBe(
    '<p><a download="&lt;th&gt;.pdf">x</a></p><p><br></p>',
  )
})

test.each([
  ['attachment', 'TERMS.PDF', 10_485_760, /^$/],
  ['attachment', 'terms.pdf', 10_485_761, /10 MB/],
  ['attachment', 'terms.pdf.exe', 1, /kind of file/],
  ['picture', 'a.webp', 5_242_880, /^$/],
  ['picture', 'a.webp', 5_242_881, /5 MB/],
] as const)('the %s %s of %i bytes', (kind, name, size, problem) => {
  expect(fileProblem(kind, { name, size })).toMatch(problem)
})

test('until its code is there, the editor has room for every tool', () =>
  expect(allTools(false).map(({ key }) => key)).toEqual(toolKeys))

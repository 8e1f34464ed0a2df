const OPEN = '<url>'
const CLOSE = '</url>'

const isMarked = (text: string) => text.includes(OPEN) && text.includes(CLOSE)

/** Makes the selection a link; marks that are there stay. */
export const markSpan = (text: string, start: number, end: number) =>
  start === end ? text : text.slice(0, start) + OPEN + text.slice(start, end) + CLOSE + text.slice(end)

/** The text with its link marked: without a mark, all of it is the link. */
export const previewOf = (text: string) => (!text || isMarked(text) ? text : OPEN + text + CLOSE)

/** The runs of a text as they are shown, without the marks. */
export function textRuns(text = '') {
  const runs: { text: string; isLink: boolean }[] = []
  const marked = isMarked(text)
  let isLink = !marked
  for (const piece of text.split(/(<\/?url>)/)) {
    if (piece === OPEN || piece === CLOSE) isLink = !marked || piece === OPEN
    else if (piece) runs.push({ text: piece, isLink })
  }
  return runs
}

/*
 * Checks how chosen files join a list that already holds one, and how the stored text of
 * attachments is read back. Files are plain objects here, as `addFiles` looks at no more than
 * name, size and time.
 */
import { expect, test } from 'vitest'
import { addFiles, readAttachments } from './attachments'

/**
 * The time is fixed, so two files are the same here once name and size match.
 */
const file = (name: string | number, size = 1) => ({ name: String(name), size, lastModified: 5 })

// The count includes the listed file: of twelve chosen, nine are added to make ten.
test.each([
  ['twelve at once', Array.from({ length: 12 }, (_, nth) => file(nth)), 10, undefined],
  ['one just under 1 MB', [file('b', 1_048_575)], 2, undefined],
  ['one of 1 MB between others', [file('b'), file('c', 1_048_576), file('d')], 2, 'large'],
  ['the listed one again', [file('a')], 1, 'twice'],
  ['another of the same name', [file('a', 2)], 2, undefined],
])('choosing %s', (_, chosen, count, problem) => {
  const result = addFiles([file('a')], chosen)
  expect([result.files.length, result.problem]).toEqual([count, problem])
})

test.each([
  ['', []],
  ['[null,{"name":"a","url":"/a"}]', [{ name: 'a', url: '/a' }]],
  ['{"name":"a"}', undefined],
  ['[{"name"', undefined],
])('the attachments %j', (text, list) => expect(readAttachments(text)).toEqual(list))

import { expect, it } from 'vitest'
import { hasContent, type LogEntry, logText } from './log'

it.each<[LogEntry, string]>([
  [{ event: 'ApproveDraft', event_id: 7 }, 'Tarn approved the draft for task7'],
  [{ event: 'ProposalBonus', detail: '20.00' }, 'Tarn gave a bonus of 20.00'],
  [{ event: 'Draft uploaded', detail: 'second try' }, 'Draft Uploaded: second try'],
  [{ event: 'constructor' }, 'constructor'],
  [{ event: 'New', detail: 'A note' }, 'A note'],
])('words %j', (entry, text) => expect(logText(entry, { name: 'Tents', brand_name: 'Tarn' })).toBe(text))

it("names a task by its number among a proposal's", () =>
  expect(logText({ event: 'DraftUpload', event_id: '7' }, {}, [{ id: 3 }, { id: 7 }])).toBe(
    'Draft handed in for Task 2',
  ))

it.each([
  ['<p>&NBSP; </p>', false],
  ['<p>Paid</p>', true],
])('%s has something to show: %s', (content, has) => expect(hasContent({ content })).toBe(has))

/*
 * Answers the writing tool from fixed templates, without calling any model. The template's number
 * selects a placeholder and a writer; the placeholder is the key under which the user's input is
 * found in params, and the writer turns that input into text.
 */
import type { askModel } from '@/brand/ai/tools/writing/writing.api'
import { actions, brand, checkScope, refuse } from '~sandbox/core'

const keywords = (topic: string) =>
  [
    `Long Tail Keywords: how to start with ${topic}, ${topic} for beginners, ${topic} on a budget`,
    `Blockbuster Keywords: ${topic}, best ${topic}`,
    `Meta Description: All you need to know about ${topic}, in five minutes.`,
  ].join('\n')

const article = (topic: string) =>
  `${topic}\n\nMost guides to ${topic} begin with a shopping list. This one begins with what you own already.\n\nStart small, note what works, and add one thing at a time.`

/** The address is only read, never fetched. */
const topicOf = (address: string) => address.split('/').findLast(Boolean)!.replace(/[-_]/g, ' ')

/**
 * The content schedule goes round this list by remainder: its 30 entries use each of the six
 * angles five times, and entry 7 starts again with the first.
 */
const angles = [
  '10 ways to enjoy',
  'A first look at',
  'Common mistakes with',
  "Readers' questions on",
  'A checklist for',
  'The story of',
]

/** By template: its placeholder, and its text. */
const templates: Record<number, [string, (input: string) => string]> = {
  1001: ['[ATTR_URL]', (address) => `${article(topicOf(address))}\n\n${keywords(topicOf(address))}`],
  1002: [
    '[ATTR_URL]',
    (address) =>
      `Audit of ${address}\n\n1. Name "${topicOf(address)}" in the title.\n2. Give every picture a description.\n3. Link to two related articles.`,
  ],
  1003: ['[ATTR_TITLE]', keywords],
  1004: [
    '[ATTR_TITLE]',
    (title) =>
      `${article(title)}\n\nFAQs:\nHow long does it take? An afternoon.\nWhat does it cost? Less than you think.\n\nConclusion\nBegin today.`,
  ],
  1005: [
    '[ARRT_KEYWORDS]',
    (words) =>
      `Content Schedule: \n${Array.from({ length: 30 }, (_, nth) => `${nth + 1}. ${angles[nth % angles.length]} ${words}`).join('\n')}`,
  ],
}

export default actions({
  'common/chatgpt': brand<typeof askModel>((call) => {
    checkScope(call, 'view_tools_menu')
    // The tid alone decides which placeholder is looked for; an unknown one is refused before
    // params are read.
    const [placeholder, write] = templates[call.input.number('tid')] ?? refuse(1, 'There is no such template')
    // The model has to be a known one but does not change the text.
    if (!['chatgpt', 'deepseek'].includes(call.input.text('model_type'))) refuse(1, 'There is no such model')
    // An empty input is refused like a missing one, so the writers can count on having some text.
    const given =
      call.input.raw<Record<string, string>>('params')?.[placeholder] || refuse(1, 'The input is missing')
    return [{ text: write(given) }]
  }),
})

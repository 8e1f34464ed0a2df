/*
 * Plays the product-search service over a socket. A connection is first matched to a signed-in
 * partner by its token; each message is then a question, which is recorded, answered with a list
 * of products and a share link, and followed by the reasons in small pieces until `over`. Certain
 * words in a question bring out special cases, such as no results, a very long reply or a dropped
 * connection.
 */
import { setTimeout as pause } from 'node:timers/promises'
import dayjs from 'dayjs'
import type { WebSocket } from 'ws'
import { Input, onBehalfOf, partnerUsers } from '~sandbox/core'
import { worldHolding } from '~sandbox/core/world'
import { offersIn, type Offer } from '../offers/products'
import { questions, shares } from './search.records'

const HOSTILE =
  'This <img src=x onerror="alert(1)"> stays text, and so does [this](javascript:alert(1)). [This](https://example.com) is a link.'

/**
 * Products whose name holds a word of the question, of four characters or more, come first; ties
 * follow the last three digits of the SKU. "Gifts for a new flat" searches for "gifts" and "flat".
 * The given array itself is sorted.
 */
function choose(offers: Offer[], question: string) {
  if (/unicorn/i.test(question)) return []
  const words = question.toLowerCase().match(/\w{4,}/g) ?? []
  const fits = ({ product }: Offer) => Number(words.some((word) => product.name.toLowerCase().includes(word)))
  const turn = ({ product }: Offer) => Number(product.sku.slice(-3))
  return offers
    .sort((one, other) => fits(other) - fits(one) || turn(one) - turn(other))
    .slice(0, /gift/i.test(question) ? 60 : 8)
}

function reasons(offers: Offer[], question: string) {
  if (/html/i.test(question)) return HOSTILE
  if (/at length/i.test(question))
    return `${'Each of these has **sold well** for readers like yours. '.repeat(5)}\n\n`.repeat(40)
  if (!offers.length) return 'I found nothing like that. Try other words.'
  const best = offers
    .slice(0, 3)
    .map(
      ({ product, entry }) =>
        `- **${product.name}**: ${entry.brand.sitename} pays ${entry.brand.commission}%.`,
    )
  return `I found ${offers.length} products. These fit best:\n\n${best.join('\n')}`
}

/** The product-search service: one conversation on one socket. */
export function talk(socket: WebSocket, address: URL) {
  const token = address.searchParams.get('tk') ?? ''
  const world = worldHolding(token)
  const session = world?.sessions.get(token)
  const me =
    session?.mode === 'partner' && world?.get(partnerUsers).find(({ uname }) => uname === session.user)
  // Stands before the first return, because an error event without a listener would throw.
  socket.on('error', () => socket.terminate())
  if (!world || !me) return socket.close(4401, 'Not signed in')

  const { uid } = me
  const type = address.searchParams.get('xaid') === '5' ? 'dtc' : 'amazon'
  const call = onBehalfOf(
    { world, token, mode: 'partner', input: new Input({}), request: new Request(address) },
    uid,
  )
  const say = (kind: string, data: unknown = null) => socket.send(JSON.stringify({ type: kind, data }))

  async function answer(keywords: string) {
    call.world.get(questions).unshift({ id: call.world.newId(), uid, type, keywords })
    say('thinking')
    await pause(300)
    if (/hang up/i.test(keywords)) return socket.close()

    const offers = choose(offersIn(call, type), keywords)
    const ids = offers.map(({ product }) => product.id)
    const id = crypto.randomUUID()
    call.world
      .get(shares)
      .push({ id, uid, type, keywords, ids, created_at: dayjs().format('YYYY-MM-DD HH:mm:ss') })
    say('product_list', {
      product_list: ids.map((productId) => ({ productId })),
      share_url: `${address.origin}/partner/ai_share?share_id=${id}`,
    })
    // Each piece keeps the white space after it, so the pieces joined give the text again, line
    // breaks included.
    const pieces = reasons(offers, keywords).match(/\S+\s*/g) ?? []
    for (const piece of pieces) {
      await pause(pieces.length > 100 ? 1 : 25)
      // The partner may have left during the pause.
      if (socket.readyState !== socket.OPEN) return
      say('recommend_reason', piece)
    }
    say('over')
  }

  say('session_id', { session_id: address.searchParams.get('s') ?? crypto.randomUUID(), user_info: { uid } })
  socket.on('message', (frame) => {
    // Parsing happens inside the async function, so a malformed frame becomes a rejection that
    // closes the socket with 1011 instead of an exception in the event handler.
    const asked = async () => answer(String((JSON.parse(String(frame)) as { content: unknown }).content))
    asked().catch(() => socket.close(1011))
  })
}

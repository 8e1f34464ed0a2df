import { setTimeout as pause } from 'node:timers/promises'
import type { BrandCall } from '~sandbox/core'
import { holdAnswer, takeFault } from '~sandbox/core/faults'

const STEP_MS = 110

const event = (type: string, data: object) => `event: ${type}\ndata: ${JSON.stringify(data)}\n\n`

function reasoning(query: string, total: number, lang: string) {
  return lang === 'zh'
    ? {
        p1: `理解你的需求：“${query}”\n提取话题和受众`,
        p2: `比对名称、类目和简介\n为 ${total} 位合作伙伴打分`,
      }
    : {
        p1: `Reading your question: “${query}”\nPicking out its topics and audience`,
        p2: `Comparing names, categories and descriptions\nScoring the ${total} partners who fit`,
      }
}

/**
 * Reasoning, result and end as server-sent events, each in two pieces that part inside a character where it has a long one.
 * A fault of "ai_search/end" meets it after the result: `hold` waits there, `refuse` ends with "error", `error` cuts it off.
 */
export function streamOf({ world, input, request }: BrandCall, result: { total: number }) {
  const fault = takeFault(world, 'ai_search/end')
  const events = [
    ...Object.entries(reasoning(input.text('query'), result.total, input.text('lang'))).flatMap(
      ([phase, text]) =>
        text.split(/(?<=\n)|(?<=^.{12})/).map((delta) => event('thinking', { phase, delta })),
    ),
    event('search_result', result),
  ]
  async function* pieces() {
    for (const text of events) {
      const bytes = Buffer.from(text)
      const cut = bytes.findIndex((byte) => byte > 127) + 1 || 12
      for (const piece of [bytes.subarray(0, cut), bytes.subarray(cut)]) {
        yield piece
        await pause(STEP_MS)
      }
    }
    if (fault?.mode === 'hold') await holdAnswer(fault, request.url)
    if (fault?.mode !== 'error')
      yield Buffer.from(event(fault?.mode === 'refuse' ? 'error' : 'done', {}).trimEnd())
  }
  const source = pieces()
  const body = new ReadableStream({
    async pull(line) {
      const { value } = await source.next()
      if (value) line.enqueue(value)
      else line.close()
    },
  })
  return new Response(body, { headers: { 'content-type': 'text/event-stream', 'cache-control': 'no-cache' } })
}

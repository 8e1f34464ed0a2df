/*
 * Sends the user's word to a model through the tool's templates and keeps the texts or the reason
 * for failing. search checks the input and sets the loading flag, and ask does the requests,
 * calling itself again while retries remain.
 */
import { onScopeDispose, ref } from 'vue'
import { type Failed, TIMED_OUT, isSilent } from '@/core/api'
import { toast } from '@/core/toast'
import { type BlogTool, takesAddress } from './blogTools'
import { t } from './texts'
import { type Model, askModel } from './writing.api'

/**
 * Comes on top of the first try, so there are at most four rounds.
 */
const RETRIES = 3
/** What a model that got stuck writes. */
const BROKEN = /(\r\n){15}/

const isWorthRetrying = ({ outcome, code }: Failed) => outcome === 'refused' || code === TIMED_OUT

/** One search at a time. It has a text for each of the tool's templates, or none and a reason. */
export function useWriting(tool: BlogTool) {
  const loading = ref(false)
  const texts = ref<string[]>([])
  const failure = ref('')
  let isLeft = false
  onScopeDispose(() => (isLeft = true))

  /** Gives the reason of a failure. */
  async function ask(word: string, model_type: Model, retries: number): Promise<string> {
    // A retry asks for every template again, including those that were answered.
    const answers = await Promise.all(
      tool.templates.map((tid) => askModel({ tid, model_type, params: { [tool.placeholder]: word } })),
    )
    // After the scope is gone, or on a silent answer, nothing is stored and no reason is given.
    if (isLeft || answers.some(isSilent)) return ''
    const failed = answers.filter((answer) => !answer.ok)
    const written = answers.map((answer) => (answer.ok && answer.data?.[0]?.text) || '')
    if (written.every(Boolean) && !BROKEN.test(written[0]!)) {
      texts.value = written
      return ''
    }
    // Stands before the retry, so a 502 ends the search at once.
    if (failed.some(({ outcome, code }) => outcome === 'unanswered' && code === 502))
      return t('TOOLS_AI_KEY44')
    // No failed answer here means that a text was empty or broken, which is also worth another
    // try.
    if (retries && (!failed.length || failed.some(isWorthRetrying))) return ask(word, model_type, retries - 1)
    return (
      failed.find(({ outcome, message }) => outcome !== 'unanswered' && message)?.message ??
      t('TOOLS_AI_REQUEST_ERROR')
    )
  }

  async function search(word: string, model: Model) {
    if (loading.value) return
    if (takesAddress(tool) && !/^https?:\/\/[a-z\d.]/i.test(word))
      return toast.warning(t('TOOLS_AI_WRONG_URL'))
    if (!word.trim()) return toast.warning(t(tool.warning))
    loading.value = true
    texts.value = []
    failure.value = await ask(word, model, RETRIES)
    loading.value = false
    toast.error(failure.value, { key: 'request' })
  }

  return { loading, texts, failure, search }
}

import { cloneDeepWith, isEqual, isPlainObject } from 'es-toolkit'
import { computed, nextTick, reactive, ref, shallowReactive, shallowRef, useId, watch } from 'vue'
import { type Answer, type Failed, sayFailure } from '@/core/api'
import { toast } from '@/core/toast'
import { showFirstProblem } from './field'
import { type Path, type Problem, type Problems, byPath, valueAt } from './problems'

interface Options<Values, Result> {
  /** What is wrong with the values. A problem that no drawn field shows is said in a toast. */
  rules?: (values: NoInfer<Values>) => NoInfer<Problems<Values>>
  /** Rules that ask the server, for a field that passes the others. */
  asks?: { path: NoInfer<Path<Values>>; problem: (values: NoInfer<Values>) => Promise<Problem> }[]
  /** When a field first shows its problem; from then on the message follows what is typed. */
  checkOn?: 'leave' | 'submit'
  /** The first problem is said in a toast of this kind, also where its field shows it. */
  toasts?: 'error' | 'warning'
  /** Gets a copy of sound values. A form that only hands them on returns nothing. */
  send: (values: NoInfer<Values>) => Promise<Answer<Result> | void> | void
  /** The fields that a refusal is about; any other failure is said in a toast. */
  complaints?: (refusal: Failed) => NoInfer<Problems<Values>>
  done?: (result: Result) => unknown
}

/** Files, dates and the like are replaced, never changed, and compare by identity. */
const copy = <T>(value: T): T =>
  cloneDeepWith(value, (part) => (Array.isArray(part) || isPlainObject(part) ? undefined : part))

/** A form's values, messages and sending. `v-bind="form.field('email')"` ties a field to it. */
export function useForm<Values extends object, Result = unknown>(
  initial: Values,
  { rules, asks = [], checkOn = 'leave', toasts, send, complaints, done }: Options<Values, Result>,
) {
  const formId = useId()
  const values = reactive(copy(initial)) as Values
  const saved = shallowRef(copy(initial))
  const changed = computed(() => !isEqual(values, saved.value))
  const busy = ref(false)
  /** Counts the resets: a late answer says nothing about the next record. */
  let round = 0

  const problems = computed(() => new Map(byPath(rules?.(values))))
  const shown = reactive(new Set<string>())
  // A row that is added where one was removed begins without a message.
  watch(problems, (now) => shown.forEach((path) => now.has(path) || shown.delete(path)))

  /** The server's words hold for the value that it saw. */
  const objections = shallowReactive(new Map<string, { message: string; value: unknown }>())
  function object(path: string, message: Problem, seen: Values) {
    const value = valueAt(seen, path)
    if (!isEqual(value, valueAt(values, path))) return
    if (message) objections.set(path, { message, value })
    else objections.delete(path)
  }

  function errorOf(path: string) {
    const objection = objections.get(path)
    if (objection && isEqual(objection.value, valueAt(values, path))) return objection.message
    return (shown.has(path) && problems.value.get(path)) || ''
  }

  async function ask({ path, problem }: (typeof asks)[number], seen: Values) {
    const message = await problem(seen)
    object(path, message, seen)
    return message
  }

  /** Shows a field's problem from now on. */
  function check(path: Path<Values>) {
    shown.add(path)
    const question = asks.find((one) => one.path === path)
    // Sending asks by itself, and a second such request would cancel that one.
    if (question && !busy.value && !problems.value.get(path)) void ask(question, copy(values))
  }

  /** Leads to the first of these problems; false if there is none. */
  async function point(found: Problem[]) {
    const first = found.find(Boolean)
    if (!first) return false
    await nextTick()
    if (!showFirstProblem(formId) || toasts) toast[toasts ?? 'error'](first, { key: formId })
    return true
  }

  /** Says what the server has against fields, until they are changed. */
  function complain(found: Problems<Values>, seen = copy(values)) {
    const all = byPath(found)
    for (const [path, message] of all) if (message) object(path, message, seen)
    return point(all.map(([, message]) => message))
  }

  async function checkAndSend() {
    const started = round
    const sent = copy(values)
    const questions = asks.map((question) => ask(question, sent))
    // Without a question the click still counts as the person's own, for a new tab or the clipboard.
    if (questions.length && ((await point(await Promise.all(questions))) || started !== round)) return

    const answer = await send(copy(sent))
    if (!answer) return
    if (answer.ok) {
      if (started === round) saved.value = sent
      await done?.(answer.data)
    } else if (started !== round || answer.outcome !== 'refused') sayFailure(answer)
    else if (!(await complain(complaints?.(answer), sent))) sayFailure(answer)
  }

  async function submit() {
    if (busy.value) return
    objections.clear()
    const wrong = [...problems.value].filter(([, problem]) => problem)
    wrong.forEach(([path]) => shown.add(path))
    if (wrong.length) return void (await point(wrong.map(([, problem]) => problem)))
    busy.value = true
    try {
      await checkAndSend()
    } finally {
      busy.value = false
    }
  }

  /** Begins anew with these values, or with those last loaded or saved. */
  function reset(next: Values = saved.value) {
    round++
    saved.value = copy(next)
    for (const key in values) if (!(key in next)) delete values[key]
    Object.assign(values, copy(next))
    shown.clear()
    objections.clear()
  }

  /** Fills in what nobody has typed: it doesn't count as a change. */
  function preset(part: Partial<Values>) {
    saved.value = { ...saved.value, ...copy(part) }
    Object.assign(values, copy(part))
  }

  return {
    values,
    get busy() {
      return busy.value
    },
    /** Differs from what was last loaded or saved. */
    get changed() {
      return changed.value
    },
    field: (path: Path<Values>) => ({
      formId,
      error: errorOf(path),
      onLeave: () => void (checkOn === 'leave' && check(path)),
    }),
    check,
    complain,
    submit,
    reset,
    preset,
  }
}

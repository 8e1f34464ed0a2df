/*
 * Answers the application's requests from the actions that the `*.actions.ts` files export.
 * `answer` finds the request's world, reads the input, turns the address into an action name and
 * lets `pick` choose by mode. What the action returns or refuses becomes code, message and data,
 * unless it is a file or a whole response. Requests on this path are logged in their world, and a
 * fault set there for the name can silence, break, refuse, spoil or delay the answer.
 */
import { Hono, type Context } from 'hono'
import { getCookie } from 'hono/cookie'
import type { Action } from './actions'
import { controls, worldOf } from './controls'
import { documents } from './documents'
import { holdAnswer, takeFault } from './faults'
import { fileResponse, uploads } from './files'
import { readInput, type Input } from './input'
import { catchUp } from './later'
import { Refusal, refuse } from './refuse'
import { spoilt } from './spoil'
import type { LoggedRequest, Mode } from './world'

/**
 * Loaded eagerly, so the registry below is complete before the first request.
 */
const files = import.meta.glob<{ default: Record<string, Action> }>('../**/*.actions.ts', { eager: true })

const registry = new Map<string, Action[]>()
for (const [file, { default: list }] of Object.entries(files)) {
  for (const [name, action] of Object.entries(list)) {
    const known = registry.get(name) ?? []
    // Two files may share a name if their modes don't overlap, say one for brands and one for
    // partners. A clash stops the start, since `pick` would only ever find the first.
    const twice = known.some(({ modes }) => modes.some((mode) => action.modes.includes(mode)))
    if (twice) throw new Error(`${file}: another file answers "${name}" already`)
    registry.set(name, [...known, action])
  }
}

/** A name that ends in "/*" answers all paths below it. */
const folders = [...registry.keys()].filter((name) => name.endsWith('/*'))

const NO_ACTION = 404001
const NOT_IN_MODE = 404002

const cookieOf = { brand: 'auth_token', partner: 'quillanderix_2132_auth' } as const

/** Both doors lead to one name, module/action; the others keep the name of their file. */
function actionName(c: Context, input: Input) {
  // "/a/user/userInfo" becomes "user/userInfo".
  if (c.req.path.startsWith('/a/')) return c.req.path.slice(3)
  if (c.req.path === '/api_admin.php') return c.req.query('a') ?? ''
  // The Amazon service keeps its slash: the back end has a module of the same name.
  const file = c.req.path.slice(c.req.path.startsWith('/datafeed') ? 0 : 1)
  const folder = folders.find((name) => file.startsWith(name.slice(0, -1)))
  if (folder) return folder
  // Actions told apart by `op` must be registered with `mod` first and `op` second, as the name is
  // compared as text.
  return input.has('op') ? `${file}?mod=${input.text('mod')}&op=${input.text('op')}` : file
}

function pick(name: string, mode: string) {
  const known = registry.get(name)
  if (!known) refuse(NO_ACTION, `The local back end has no action "${name}" yet`)
  // Without a mode the first one registered answers.
  const action = mode ? known.find(({ modes }) => modes.includes(mode as Mode)) : known[0]
  return action ?? refuse(NOT_IN_MODE, `The local back end has "${name}", but not in ${mode} mode`)
}

const keptHeaders = [
  'running-mode',
  'lang',
  'authorization',
  'bg-target-brand-id',
  'request-source',
  'morvique-camref',
  'tessaly-site-id',
]

function readable(fields: Record<string, unknown>) {
  const entries = Object.entries(fields).filter(([key]) => key !== 'a')
  // An uploaded file is logged by its name alone.
  return Object.fromEntries(entries.map(([key, value]) => [key, value instanceof File ? value.name : value]))
}

async function answer(c: Context) {
  const world = worldOf(c)
  catchUp(world)
  const input = await readInput(c.req.raw)
  const name = actionName(c, input)
  const headers = keptHeaders.flatMap((key) =>
    c.req.header(key) !== undefined ? [[key, c.req.header(key)]] : [],
  )
  const entry: LoggedRequest = {
    action: name,
    method: c.req.method,
    path: c.req.path,
    headers: Object.fromEntries(headers) as Record<string, string>,
    input: readable(input.fields),
  }
  // Logged before anything can fail, so silenced and broken requests are listed too. `code` and
  // `flaw` are added to this same object later.
  world.log.push(entry)
  if (world.log.length > 1000) world.log.shift()

  const fault = takeFault(world, name)
  // Never settles, so the caller waits until it gives up by itself.
  if (fault?.mode === 'silent') return new Promise<Response>(() => {})
  if (fault?.mode === 'error') return c.text('The local back end was told to fail here', 500)

  let result: { code: number; message: string; data: unknown } | Response
  try {
    // Thrown inside the `try`, so it takes the same way out as an action's own refusal.
    if (fault?.mode === 'refuse') refuse(fault.code ?? 1, fault.message ?? 'The server refused this')
    // An address that the browser opens by itself, such as a file's, brings no headers but its cookies.
    const named = c.req.header('running-mode') || c.req.query('HTTP_RUNNING_MODE') || ''
    // The streamed search has another word for a brand.
    const asked = named === 'merchant' && name.startsWith('ai_search/') ? 'brand' : named
    const action = pick(name, asked)
    // A request that names no mode runs in the first mode of the action found.
    const mode = (asked || action.modes[0]) as Mode | ''
    // The cookie counts only when the header is absent; an empty header rules it out. An
    // `authorization` header goes before either.
    const cookie = c.req.header('running-mode') === undefined && mode ? getCookie(c, cookieOf[mode]) : ''
    const token = c.req.header('authorization') || cookie || ''
    const data = await action.run({ world, input, mode, token, request: c.req.raw })
    result =
      data instanceof Response
        ? data
        : data instanceof File
          ? fileResponse(data)
          : { code: 0, message: 'ok', data: fault?.mode === 'spoil' ? spoilt(data) : (data ?? null) }
  } catch (problem) {
    const isRefusal = problem instanceof Refusal
    // An ordinary refusal is a proper answer and leaves no flaw; an unknown action or a wrong mode
    // does, like an unexpected error.
    if (!isRefusal || [NO_ACTION, NOT_IN_MODE].includes(problem.code)) entry.flaw = `${name}: ${problem}`
    if (!isRefusal) throw problem
    result = { code: problem.code, message: problem.message, data: problem.data }
  }
  // Waits after the action has run, so its changes are already in the world while the caller still
  // has no answer.
  if (fault?.mode === 'hold') await holdAnswer(fault, c.req.url)
  if (result instanceof Response) return result
  entry.code = result.code
  return c.json(result)
}

const app = new Hono()
app.route('/sandbox', controls)
app.route('/uploads', uploads)
for (const folder of ['/static/docs', '/static/template', '/data/upload', '/doc'])
  app.route(folder, documents)
// Must stay last: it matches every path, and Hono tries handlers in the order they were added.
app.all('*', answer)
app.onError((problem, c) => {
  console.error(problem)
  return c.text(String(problem.stack), 500)
})

export default app

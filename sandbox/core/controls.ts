import { readFile } from 'node:fs/promises'
import { basename, extname, resolve } from 'node:path'
import { Hono, type Context } from 'hono'
import { deleteCookie, getCookie, setCookie } from 'hono/cookie'
import { startPage } from './start-page'
import { brandUsers, partnerUsers } from './users.records'
import { forgetWorld, worldNamed, type Fault } from './world'

const filesFolder = resolve(import.meta.dirname, '../files')
const types: Record<string, string> = {
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript',
}

export const worldOf = (c: Context) =>
  worldNamed(c.req.header('x-sandbox-world') || getCookie(c, 'sandbox_world') || 'default')

const fromForm = (c: Context) => !c.req.header('content-type')?.includes('json')
const fields = (c: Context): Promise<Record<string, unknown>> =>
  fromForm(c) ? c.req.parseBody() : c.req.json()

/** The start page, and what browser tests steer the back end with. */
export const controls = new Hono()
  .get('/', (c) => c.html(startPage(worldOf(c))))

  /** Signs a sample user in without a form. */
  .post('/session', async (c) => {
    const world = worldOf(c)
    const user = String((await fields(c)).user)
    const member = world.get(brandUsers).find(({ uname }) => uname === user)
    if (!member && !world.get(partnerUsers).some(({ uname }) => uname === user)) {
      return c.text(`Nobody is called "${user}"`, 404)
    }
    const mode = member ? 'brand' : 'partner'
    const token = world.signIn({ mode, user })
    const cookie = { path: '/', sameSite: 'Lax', maxAge: 86_400 } as const
    setCookie(c, member ? 'auth_token' : 'quillanderix_2132_auth', token, cookie)
    if (member) setCookie(c, 'Bg-Target-Brand-Id', String(member.brands[0]), cookie)
    return fromForm(c) ? c.redirect(`/${mode}/`, 303) : c.json({ mode, token })
  })
  .post('/expire', (c) => {
    worldOf(c).sessions.clear()
    return c.json({})
  })

  .post('/faults', async (c) => {
    worldOf(c).faults.unshift((await c.req.json()) as Fault)
    return c.json({})
  })
  .delete('/faults', (c) => {
    worldOf(c).faults.length = 0
    return c.json({})
  })
  .get('/log', (c) => c.json(worldOf(c).log))
  .get('/letters', (c) => c.json(worldOf(c).letters))

  /** Another world for this browser; without a name, the common one. */
  .post('/world', async (c) => {
    const name = String((await fields(c)).name ?? '')
    if (name) setCookie(c, 'sandbox_world', name, { path: '/', sameSite: 'Lax', httpOnly: true })
    else deleteCookie(c, 'sandbox_world')
    return fromForm(c) ? c.redirect('/sandbox', 303) : c.json({})
  })
  .post('/reset', (c) => {
    forgetWorld(worldOf(c).name)
    return fromForm(c) ? c.redirect('/sandbox', 303) : c.json({})
  })

  .get('/files/:name', async (c) => {
    const name = basename(c.req.param('name'))
    const content = await readFile(resolve(filesFolder, name)).catch(() => null)
    if (!content) return c.notFound()
    return c.body(content, 200, { 'content-type': types[extname(name)] ?? 'application/octet-stream' })
  })

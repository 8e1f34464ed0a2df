/*
 * Serves the start page and the requests that steer a world: sign-in, expiry, faults, log, letters
 * and reset. Apart from choosing a world and serving sample files, each handler works on the world
 * that `worldOf` reads from the request, so the state lives there. Sign-in, world choice and reset
 * answer a form with a redirect, and JSON with JSON.
 */
import { readFile } from 'node:fs/promises'
import { basename, extname, resolve } from 'node:path'
import { Hono, type Context } from 'hono'
import { deleteCookie, getCookie, setCookie } from 'hono/cookie'
import { liftFault, type Fault } from './faults'
import { startPage } from './start-page'
import { brandUsers, partnerUsers } from './users.records'
import { forgetWorld, worldNamed } from './world'

const filesFolder = resolve(import.meta.dirname, '../files')
/**
 * An extension missing here, such as .webm or .docx, goes out as application/octet-stream.
 */
const types: Record<string, string> = {
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript',
  '.md': 'text/plain; charset=utf-8',
  '.html': 'text/html',
}

/**
 * The header wins over the cookie, and `||` lets an empty one fall through to the next.
 */
export const worldOf = (c: Context) =>
  worldNamed(c.req.header('x-sandbox-world') || getCookie(c, 'sandbox_world') || 'default')

/**
 * No content type counts as a form too, so a bare POST to /reset is redirected.
 */
const fromForm = (c: Context) => !c.req.header('content-type')?.includes('json')
const fields = (c: Context): Promise<Record<string, unknown>> =>
  fromForm(c) ? c.req.parseBody() : c.req.json()

/** The fault that the address names, or all. */
const faultsOf = (c: Context) => worldOf(c).faults.filter(({ id }) => id === (c.req.param('id') ?? id))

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
    // A name found in both lists signs in as the brand.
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

  .post('/faults/:id', async (c) => {
    // Put first because `takeFault` takes the first match. `id` and `held` follow the spread, so
    // the body can't set them.
    worldOf(c).faults.unshift({ ...(await c.req.json<Fault>()), id: c.req.param('id'), held: [] })
    return c.json({})
  })
  /** The addresses whose answers a fault has kept back. */
  .get('/faults/:id', (c) => c.json(faultsOf(c).flatMap(({ held }) => held.map(({ url }) => url))))
  .delete('/faults/:id?', (c) => {
    // Lifted faults stay in the list with `times` 0, which `takeFault` passes over.
    faultsOf(c).forEach(liftFault)
    return c.json({})
  })
  .get('/log', (c) => c.json(worldOf(c).log))
  .delete('/log', (c) => c.json(worldOf(c).log.splice(0).length))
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
    // A read error becomes a 404; an empty file is still sent, as an empty Buffer is truthy.
    const content = await readFile(resolve(filesFolder, name)).catch(() => null)
    if (!content) return c.notFound()
    return c.body(content, 200, { 'content-type': types[extname(name)] ?? 'application/octet-stream' })
  })

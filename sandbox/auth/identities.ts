/*
 * Holds the test identities and the two records that tie them to accounts. A linked identity is
 * found by provider, address and side. One without a link waits under a random token, which the
 * sign-up or sign-in that follows hands to connectIdentity to make the link.
 */
import { randomUUID } from 'node:crypto'
import { html } from 'hono/html'
import { records, refuse, type Call, type Mode, type World } from '~sandbox/core'
import { outsidePage } from '~sandbox/world/auth/outsidePage'

/**
 * The first two are linked from the start, as brand and as partner. The third has no link, so
 * choosing it leads to sign-up until an account is tied to it.
 */
const people = [
  { email: 'nora@hollinrye.example', first_name: 'Nora' },
  { email: 'hello@theslowkitchen.example', first_name: 'Ida' },
  { email: 'sam@mail.example', first_name: 'Sam' },
]

/**
 * `mode` is part of the match, so one address can sign in a brand's user on one side and a partner
 * on the other.
 */
interface Link {
  provider: string
  email: string
  mode: Mode
  user: string
}

/** Which identity signs in whom. */
const links = records('identityLinks', (): Link[] =>
  ['google', 'facebook', 'apple'].flatMap((provider): Link[] => [
    { provider, email: people[0]!.email, mode: 'brand', user: 'nora' },
    { provider, email: people[1]!.email, mode: 'partner', user: 'ida' },
  ]),
)

/** Identities on their way to an account, by the token that the sign-up page was given. */
const pending = records('pendingIdentities', (): Record<string, Pick<Link, 'provider' | 'email'>> => ({}))

export const findLink = (world: World, provider: string, email: string, mode: Mode) =>
  world.get(links).find((link) => link.provider === provider && link.email === email && link.mode === mode)

/**
 * The entry waits until connectIdentity takes it. A second call for the same address gives another
 * token and leaves the earlier one waiting too.
 */
export function keepIdentity(world: World, provider: string, email: string) {
  const third_token = randomUUID()
  world.get(pending)[third_token] = { provider, email }
  const first_name = people.find((one) => one.email === email)?.first_name ?? ''
  return { third_type: provider, third_token, email, first_name }
}

/** Ties the identity named in the request to who just signed in; only in the browser that brought it. */
export function connectIdentity({ world, input, request }: Call, mode: Mode, user: string) {
  // Without a token this is an ordinary sign-in or sign-up, with nothing to tie.
  if (!input.has('third_token')) return
  const waiting = world.get(pending)
  const token = input.text('third_token')
  const identity = waiting[token]
  if (!identity || !request.headers.get('cookie')?.includes(token))
    refuse(1008, 'Begin again with the button of Google, Facebook or Apple')
  // Once taken out, the token can't tie a second account.
  delete waiting[token]
  world.get(links).push({ ...identity, mode, user })
}

/**
 * What is in `fields` comes back unchanged with the post, and the button that was pressed adds
 * `identity`. Hono's `html` escapes the values.
 */
export const choicePage = (provider: string, back: string, fields: Record<string, string>) =>
  outsidePage(
    provider,
    'Choose a test identity',
    html`<form method="post" action="${back}">
      ${Object.entries(fields).map(([name, value]) => html`<input type="hidden" name="${name}" value="${value}" />`)}
      ${people.map(({ email }) => html`<button name="identity" value="${email}">${email}</button>`)}
    </form>`,
  )

/*
 * Plays signing in with Google, Facebook or Apple: a page of test identities takes the provider's
 * place and sends the choice back. `arrive` then signs in a linked identity, or sends the browser
 * on to sign-up with the identity in the query. A sign-up form can be stored beforehand through
 * `user/third_login_params`; its `pid` travels along with the choice and brings the fields back at
 * the end.
 */
import { createHash } from 'node:crypto'
import type { registerWithParams, signInWithProvider } from '@/auth/auth.api'
import { actions, brandUsers, open, records, refuse, type Call, type Mode } from '~sandbox/core'
import { choicePage, findLink, keepIdentity } from './identities'

/** Sign-ups prepared before the browser left for a provider. */
const prepared = records('preparedSignUps', (): Record<string, Record<string, unknown>> => ({}))

/**
 * Anything but `partner` counts as the brand side, a missing field included.
 */
const sideOf = ({ input }: Call): Mode =>
  input.text('HTTP_RUNNING_MODE') === 'partner' ? 'partner' : 'brand'

/**
 * Each cookie needs a header of its own, hence `append`; `set` would keep just the last. Status
 * 303 makes the browser go on with GET after the posted form.
 */
function redirect(to: string, cookies: string[]) {
  const headers = new Headers({ location: to })
  for (const cookie of cookies) headers.append('set-cookie', `${cookie}; Path=/; SameSite=Lax`)
  return new Response(null, { status: 303, headers })
}

/**
 * Side, step and pid become hidden inputs of the choice page, which is how they outlast the trip
 * and reach `arrive`.
 */
const choose = (provider: string) =>
  open((call) =>
    choicePage(provider, '/a/identity/chosen', {
      provider,
      HTTP_RUNNING_MODE: sideOf(call),
      step: call.input.text('step'),
      pid: call.input.text('pid'),
    }),
  )

/** Back from the provider: signed in, or on to sign-up with what is known. */
function arrive(call: Call, provider: string) {
  const { world, input } = call
  const side = sideOf(call)
  const email = input.text('identity')
  const link = findLink(world, provider, email, side)
  if (link) {
    const token = world.signIn({ mode: side, user: link.user })
    const brand = world.get(brandUsers).find(({ uname }) => uname === link.user)?.brands[0]
    // Whether a brand was found for the user decides the cookies: with one, the session goes into
    // `auth_token` and the first brand goes beside it.
    const cookies = brand
      ? [`auth_token=${token}`, `Bg-Target-Brand-Id=${brand}`]
      : [`quillanderix_2132_auth=${token}`]
    return redirect(`/${side}/dashboard`, cookies)
  }
  const identity = keepIdentity(world, provider, email)
  // The form for Google and Facebook returns the id as `pid`, Apple's as `state`. An unknown id
  // leaves `kept` undefined, which spreads to nothing.
  const kept = world.get(prepared)[input.text('pid') || input.text('state')]
  // The identity is spread last, so its address and name win over prepared fields of the same
  // name.
  const query = new URLSearchParams({ ...(kept as Record<string, string>), ...identity })
  if (input.has('step')) query.set('step', input.text('step'))
  // The cookie repeats the token of the query, because connectIdentity asks for both.
  return redirect(`/${side}/signup?${query}`, [`identity=${identity.third_token}; HttpOnly`])
}

export default actions({
  'user/google_login_auth': choose('google'),
  'user/facebook_login_auth': choose('facebook'),
  'identity/chosen': open((call) => arrive(call, call.input.text('provider'))),

  /** Where the script that plays Apple's sends the browser, and what Apple's answer then reaches. */
  'identity/apple': open(({ input }) =>
    choicePage('apple', input.text('redirectURI'), { state: input.text('state') }),
  ),
  'user/login_apple_third': open((call) => arrive(call, 'apple')),

  /** The phone app's way: here a provider's token is simply the identity's e-mail address. */
  'user/third_party_login': open<typeof signInWithProvider>(({ world, input, mode }) => {
    const side = mode || 'brand'
    const provider = input.text('provider')
    const link = findLink(world, provider, input.text('token'), side)
    // The refusal carries a kept identity, so the app can go on to sign-up with its `third_token`.
    if (!link)
      refuse(1009, 'This identity has no account yet', keepIdentity(world, provider, input.text('token')))
    return { [side === 'brand' ? 'auth_token' : 'token']: world.signIn({ mode: side, user: link.user }) }
  }),

  'user/third_login_params': open<typeof registerWithParams>(({ world, input }) => {
    // `nonce` and `sign` are split off, so they don't turn up in the sign-up query later. The
    // sender must have hashed the nonce followed by the same salt.
    const { nonce, sign, ...data } = input.fields
    const salt = process.env.VITE_SIGN_UP_SALT ?? ''
    if (createHash('md5').update(`${nonce}${salt}`).digest('hex') !== sign)
      refuse(1010, 'The signature is wrong')
    const pid = String(world.newId())
    world.get(prepared)[pid] = data
    return { pid }
  }),
})

import type { Answer } from '@/core/api'
import { brands, type Brand } from './brands.records'
import type { Input } from './input'
import { partners, type Partner } from './partners.records'
import { refuse } from './refuse'
import { checkStamp } from './stamp'
import { brandUsers, partnerUsers, type BrandUser, type PartnerUser } from './users.records'
import type { Mode, World } from './world'

export interface Call {
  world: World
  input: Input
  mode: Mode | ''
  token: string
  request: Request
}
export interface BrandCall extends Call {
  me: BrandUser
  brand: Brand
}
export interface PartnerCall extends Call {
  me: PartnerUser
  partner: Partner
}

export type MemberCall = BrandCall | PartnerCall

/** The `data` that one of the application's request functions expects; any other type stands for itself. */
export type Data<Of> = Of extends (...fields: never[]) => Promise<infer Result>
  ? Result extends Answer<unknown> & { ok: true; data: infer Expected }
    ? Expected
    : never
  : Of

type Given<Of> = Data<Of> | File | Response

/** Gives back the answer's `data`, or a File. `Of` is never inferred, so data without a named type doesn't compile. */
type Run<C, Of> = (call: C) => NoInfer<Given<Of> | Promise<Given<Of>>>

export interface Action {
  modes: (Mode | '')[]
  run: (call: Call) => unknown
}

function userName({ world, token }: Call, mode: Mode) {
  const session = world.sessions.get(token)
  if (session?.mode !== mode) refuse(10013, token ? 'Your sign-in has expired' : 'token is empty')
  return session.user
}

function asBrand(call: Call): BrandCall {
  const name = userName(call, 'brand')
  const me = call.world.get(brandUsers).find((user) => user.uname === name)
  if (!me) refuse(10013, 'user does not exist')
  const asked = Number(
    call.request.headers.get('bg-target-brand-id') ||
      call.world.sessions.get(call.token)?.brand ||
      me.brands[0],
  )
  const brand = call.world.get(brands).find(({ id }) => id === asked && me.brands.includes(id))
  if (!brand) refuse(10004, 'This brand does not belong to your account')
  return { ...call, me, brand }
}

function asPartner(call: Call): PartnerCall {
  const name = userName(call, 'partner')
  const me = call.world.get(partnerUsers).find((user) => user.uname === name)
  const partner = call.world.get(partners).find(({ uid }) => uid === me?.uid)
  if (!me || !partner) refuse(10013, 'user does not exist')
  return { ...call, me, partner }
}

/** For a public page that shows what one partner was shown. */
export const onBehalfOf = (call: Call, uid: number): PartnerCall => ({
  ...call,
  me: call.world.get(partnerUsers).find((user) => user.uid === uid)!,
  partner: call.world.get(partners).find((one) => one.uid === uid)!,
})

/** Anyone may call it, signed in or not. */
export const open = <Of = void>(run: Run<Call, Of>): Action => ({ modes: ['', 'brand', 'partner'], run })

/** For signed-in brand users; brings `me` and `brand`, the brand they act for. */
export const brand = <Of = void>(run: Run<BrandCall, Of>): Action => ({
  modes: ['brand'],
  run: (call) => run(asBrand(call)),
})

/** For signed-in partners; brings `me`, who signed in, and `partner`, the account. */
export const partner = <Of = void>(run: Run<PartnerCall, Of>): Action => ({
  modes: ['partner'],
  run: (call) => run(asPartner(call)),
})

/** For both, answered alike. */
export const both = <Of = void>(run: Run<MemberCall, Of>): Action => ({
  modes: ['brand', 'partner'],
  run: (call) => run(call.mode === 'brand' ? asBrand(call) : asPartner(call)),
})

/** The request must also carry a proof of work. */
export const stamped = (action: Action): Action => ({
  ...action,
  run: (call) => {
    checkStamp(call.request)
    return action.run(call)
  },
})

/** An action may stand in two files when one answers brands and the other partners. */
export const actions = (list: Record<string, Action>) => list

/** The end of a way in from /sandbox that only changes records. */
export const backToStart = () => new Response(null, { status: 303, headers: { location: '/sandbox' } })

/** A success whose own words the screen shows. */
export const saying = (message: string) => Response.json({ code: 0, message, data: null })

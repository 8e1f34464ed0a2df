/*
 * Holds what carries a brand's sign-up from one request to the next: a checked phone number by
 * `track`, and a username by registration token. The number is checked before registering, which
 * compares it; the token is made on registering and leads back to the user until the mailed code
 * is right.
 */
import { randomUUID } from 'node:crypto'
import { brandUsers, records, refuse, type Call, type World } from '~sandbox/core'
import { checkCode, numberOf } from '~sandbox/world/auth/codes'

/** Numbers whose code was right, by the `track` that says so. */
export const checkedPhones = records('checkedPhones', (): Record<string, string> => ({}))

/** Brands whose e-mail address isn't confirmed yet: usernames by registration token. */
const registrations = records('registrations', (): Record<string, string> => ({}))

export function newRegistration(world: World, uname: string) {
  const token = randomUUID().replaceAll('-', '')
  world.get(registrations)[token] = uname
  return token
}

export function registered({ world, input }: Call) {
  const uname = world.get(registrations)[input.text('token')]
  const user = world.get(brandUsers).find((one) => one.uname === uname)
  return user ?? refuse(1, 'Please log in to go on with your sign-up')
}

export function checkNewPhone({ world, input }: Call) {
  // Built with numberOf, as in newUser, because the two strings are compared there.
  const number = numberOf({ area_code: input.text('area_code'), phone: input.text('phone') })
  checkCode(world, number, input.text('code'))
  const track = randomUUID().replaceAll('-', '')
  world.get(checkedPhones)[track] = number
  return { track }
}

export function finishSignUp(call: Call) {
  const { world, input } = call
  const user = registered(call)
  checkCode(world, user.email, input.text('code'))
  // Reached only with a right code, so after a wrong one the token still serves for another try.
  delete world.get(registrations)[input.text('token')]
  user.unfinished = false
  return { auth_token: world.signIn({ mode: 'brand', user: user.uname }) }
}

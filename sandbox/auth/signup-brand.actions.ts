/*
 * Takes a brand through sign-up as far as the mailed code. Registering makes an unfinished user
 * with a brand of its own and mails a code; a request that has a token already keeps its user and
 * gets another code. That token names the user in later requests, also when the address is
 * corrected, until finishSignUp clears `unfinished`.
 */
import type { registerBrand, sendEmailCode } from '@/auth/signup/brand/brandSignUp.api'
import { actions, brands, brandUsers, open, refuse, type Call } from '~sandbox/core'
import { mailCode, numberOf } from '~sandbox/world/auth/codes'
import { connectIdentity } from './identities'
import { checkedPhones, newRegistration, registered } from './signup-brand'

const SUBJECT = 'Confirm your e-mail address'

function newBrand({ world, input }: Call) {
  // The first brand marked `isNew` is the model. Its fields are spread first, so those named after
  // them win, and the rest carry over. An id of 7 gives the `m_id` 50007.
  const [template] = world.get(brands).filter(({ isNew }) => isNew)
  const id = world.newId()
  world.get(brands).push({
    ...template!,
    id,
    m_id: id + 50_000,
    sitename: input.text('brandName') || input.text('storeName'),
    site_url: input.text('website') || input.text('storeURL'),
    logo: '',
    about: '',
    special_type: '',
    platform: 'dtc',
    program_status: 0,
    balance: 0,
  })
  return id
}

function newUser(call: Call) {
  const { world, input } = call
  const users = world.get(brandUsers)
  const email = input.text('email')
  const uname = input.text('username')
  // These checks come first because newBrand below already adds to the world: a taken name must
  // not leave a brand without a user.
  if (users.some((user) => user.uname === uname)) refuse(1, 'This username is taken')
  if (users.some((user) => user.email === email)) refuse(1, 'This e-mail address has an account')
  const contact = { area_code: input.text('area_code'), phone: input.text('phone') }
  // The track has to belong to this very number, so one changed after its code was checked is
  // refused.
  if (input.text('region') === 'CN' && world.get(checkedPhones)[input.text('track')] !== numberOf(contact))
    refuse(1, 'Confirm your phone number first')
  // The main user fills in the fields that sign-up doesn't ask for.
  const main = users.find((user) => user.is_main)!
  const user = {
    ...main,
    ...contact,
    uid: world.newId(),
    uname,
    email,
    password: input.text('password'),
    name: input.text('contactName') || uname,
    brands: [newBrand(call)],
    unfinished: true,
    about: 'Signed up here',
  }
  users.push(user)
  connectIdentity(call, 'brand', uname)
  return user
}

export default actions({
  'user/register': open<typeof registerBrand>((call) => {
    const { world, input } = call
    const user = input.has('token') ? registered(call) : newUser(call)
    mailCode(world, user.email, SUBJECT)
    return { token: newRegistration(world, user.uname), email: user.email }
  }),

  'user/send_email_code': open<typeof sendEmailCode>((call) => {
    const { world, input } = call
    const user = registered(call)
    // Without an address in the request, the code goes to the present one again.
    const email = input.text('email', user.email)
    // The user is left out of the search, or asking for another code at the same address would be
    // refused.
    if (world.get(brandUsers).some((one) => one !== user && one.email === email))
      refuse(1, 'This e-mail address has an account')
    user.email = email
    mailCode(world, email, SUBJECT)
    return { email }
  }),

  'common/lead_track': open(() => {}),
})

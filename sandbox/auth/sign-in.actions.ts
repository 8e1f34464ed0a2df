import { actions, brandUsers, open, partnerUsers, refuse, type Call } from '~sandbox/core'
import { brandAccount } from '../brand/account'

function signInBrand({ world, input }: Call) {
  const users = world.get(brandUsers)
  const phone = input.text('phone')
  const user = phone
    ? users.find((one) => one.phone === phone && one.area_code === input.text('area_code'))
    : users.find(({ uname, email }) => [uname, email].includes(input.text('uname')))
  if (phone) {
    const sent = world.letters.find(
      ({ kind, to }) => kind === 'text' && to === `+${input.text('area_code')} ${phone}`,
    )
    if (!user || !sent?.code || sent.code !== input.text('code'))
      refuse(1001, 'The verification code is wrong')
  } else if (!user || user.password !== input.text('password')) refuse(1001, 'User name or password is wrong')

  const token = world.signIn({ mode: 'brand', user: user.uname })
  if (user.unfinished) refuse(1009, 'Please finish signing up', { token })
  return { auth_token: token, userInfo: brandAccount(world, user, user.brands[0]!) }
}

function signInPartner({ world, input }: Call) {
  const user = world.get(partnerUsers).find(({ uname }) => uname === input.text('uname'))
  if (!user || user.password !== input.text('password')) refuse(1001, 'User name or password is wrong')
  if (user.tfaCode && !input.has('tfa_code')) refuse(2001, 'Enter the code of your authenticator app')
  if (user.tfaCode && user.tfaCode !== input.text('tfa_code')) refuse(2002, 'This code is wrong')
  return { token: world.signIn({ mode: 'partner', user: user.uname }) }
}

export default actions({
  'user/login': open((call) => (call.input.text('type') === '1' ? signInBrand(call) : signInPartner(call))),

  'user/send_phone_code': open(({ world, input }) => {
    const code = String(1000 + ((world.newId() * 7919) % 9000))
    world.text(`+${input.text('area_code')} ${input.text('phone')}`, {
      body: `${code} is your Quillanderix code. It is good for ten minutes.`,
      code,
    })
  }),
})

/*
 * Signs a shop owner in by user name or e-mail address plus password, answering with the user's
 * shops and a fresh token. Binding a chosen shop is a second call, which walmartDoor finishes.
 */
import type { selectWalmartBrand, signInFromWalmart } from '@/auth/store/store.api'
import { actions, brand, brands, brandUsers, open, refuse } from '~sandbox/core'
import { walmartDoor } from '~sandbox/world/integration/doors'

export default actions({
  'walmart/login': open<typeof signInFromWalmart>(({ world, input }) => {
    const user = world
      .get(brandUsers)
      .find(({ uname, email }) => [uname, email].includes(input.text('uname')))
    // An unknown name and a wrong password get the same refusal.
    if (!user || user.password !== input.text('password')) refuse(1001, 'Username or password is wrong')
    const shops = world.get(brands).filter(({ id }) => user.brands.includes(id))
    return {
      shops: shops.map(({ id, sitename }) => ({ id, sitename })),
      token: { token: world.signIn({ mode: 'brand', user: user.uname }) },
    }
  }),

  'walmart/select_bind': brand<typeof selectWalmartBrand>((call) => {
    // The shop to bind must be the brand this call runs as.
    if (call.input.number('id') !== call.brand.id) refuse(1012, 'This brand does not belong to your account')
    return walmartDoor(call)
  }),
})

import type { selectWalmartBrand, signInFromWalmart } from '@/auth/store/store.api'
import { actions, brand, brands, brandUsers, open, refuse } from '~sandbox/core'
import { allowing, outsidePage } from './outsidePage'

export default actions({
  'walmart/login': open<typeof signInFromWalmart>(({ world, input }) => {
    const user = world
      .get(brandUsers)
      .find(({ uname, email }) => [uname, email].includes(input.text('uname')))
    if (!user || user.password !== input.text('password')) refuse(1001, 'User name or password is wrong')
    const shops = world.get(brands).filter(({ id }) => user.brands.includes(id))
    return {
      shops: shops.map(({ id, sitename }) => ({ id, sitename })),
      token: { token: world.signIn({ mode: 'brand', user: user.uname }) },
    }
  }),

  'walmart/select_bind': brand<typeof selectWalmartBrand>(({ brand: { id, sitename }, input, request }) => {
    if (input.number('id') !== id) refuse(1012, 'This brand does not belong to your account')
    const address = new URL('/a/walmart/authorise', request.url)
    address.searchParams.set('brand', sitename)
    return { walmartAuthorizeUri: address.href }
  }),

  'walmart/authorise': open(({ input }) =>
    outsidePage(
      'Walmart',
      `Let Quillanderix follow the sales of ${input.text('brand')}?`,
      allowing('/brand/dashboard'),
    ),
  ),
})

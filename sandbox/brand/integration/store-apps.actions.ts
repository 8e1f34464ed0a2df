/*
 * Plays the server side of installing a store app, with the same four routes built by storeApp for
 * SHOPLINE and for Shopify. Verification signs in a store that is already known, or else hands out
 * a state and a choice: login opens a new account, while bind_list and bind attach the store to a
 * brand the user already has. All ways of signing in through an app meet in enter. A separate
 * route opens a bare shop and signs in by cookies.
 */
import type { askStoreApp } from '@/auth/store/store.api'
import {
  actions,
  brands,
  brandUsers,
  open,
  records,
  refuse,
  scopes,
  type Call,
  type World,
} from '~sandbox/core'
import { connect } from '~sandbox/world/integration/setups.records'

const PASSWORD = 'Sample123'

/** Stores that have the app, with the session that each leads to. */
const installed = records('store-apps', (): Record<string, { user: string; brand: number }> => ({
  velvane: { user: 'felix', brand: 12960 },
}))

/** A shop without currency, commission or set-up. */
function openAccount(world: World, uname: string, sitename: string) {
  // A user name that exists is reused with its first brand, so entering twice does not make a
  // second shop.
  const known = world.get(brandUsers).find((user) => user.uname === uname)
  if (known) return { user: uname, brand: known.brands[0]! }
  const id = world.newId()
  // The brand marked isNew serves as a template. The fields after the spread override its own, so
  // they must stay below it. The m_id is derived from the id: 13000 would give 63000.
  world.get(brands).push({
    ...world.get(brands).find(({ isNew }) => isNew)!,
    id,
    m_id: id + 50_000,
    sitename,
    site_url: `https://www.${uname}.example`,
    logo: '',
    about: '',
    special_type: '',
    platform: 'dtc',
    program_status: 0,
    isBare: true,
  })
  const contact = { email: `owner@${uname}.example`, area_code: '86', phone: '' }
  const about = 'Shop without currency, commission or set-up'
  world.get(brandUsers).push({
    ...contact,
    uid: world.newId(),
    uname,
    name: sitename,
    password: PASSWORD,
    is_main: true,
    scopes,
    brands: [id],
    about,
  })
  return { user: uname, brand: id }
}

function userOf({ world, input }: Call) {
  const user = world.get(brandUsers).find(({ uname, email }) => [uname, email].includes(input.text('uname')))
  // An unknown user and a wrong password end in the same refusal.
  return user?.password === input.text('password') ? user : refuse(1001, 'Username or password is wrong')
}

function storeApp(app: string, name: string, field: string, infoOf: (store: string) => object) {
  const action = open<typeof askStoreApp>
  // Takes the leading word characters, so a bare handle and a full shop domain give the same store
  // name: 'velvane.myshopify.example' becomes 'velvane'. A missing or empty value is refused.
  const nameIn = (text: string | null) =>
    /^\w+/.exec(text ?? '')?.[0] ?? refuse(1, `${name} did not name a store`)

  function storeOf({ input }: Call) {
    const store = nameIn(input.text(field))
    // The state must be the one verification handed out for this very store: wrenfield needs
    // 'state-wrenfield'.
    return input.text('state') === `state-${store}` ? store : refuse(1, 'This authorisation has run out')
  }

  // The session may be left out only for a store that is already in installed, as verification
  // checks before it calls this.
  function enter({ world }: Call, store: string, session = world.get(installed)[store]!) {
    // Remembering the session sends the next verification straight to signing in. The key is the
    // store name without the app, so a store entered through one app is known to the other too.
    world.get(installed)[store] = session
    const brand = world.get(brands).find(({ id }) => id === session.brand)!
    connect(world, brand, { from_type: app, show_name: `${name}: ${store}` })
    return { mode: 'login', token: world.signIn({ mode: 'brand', ...session }) }
  }

  return {
    [`${app}/verifyOAuth`]: action((call) => {
      const store = nameIn(new URL(call.input.text('redirect_uri')).searchParams.get(field))
      if (call.world.get(installed)[store]) return enter(call, store)
      return {
        mode: 'choose',
        info: {
          ...infoOf(store),
          state: `state-${store}`,
          shop_owner: store,
          email: `owner@${store}.example`,
        },
      }
    }),

    [`${app}/login`]: action((call) => {
      const store = storeOf(call)
      // takenmail gets through once emailRandom is 'Y', takensite never does. Both refusals come
      // before the mail and the account, so they leave nothing behind.
      if (store === 'takenmail' && call.input.text('emailRandom') !== 'Y')
        refuse(10015, 'This e-mail address has an account')
      if (store === 'takensite') refuse(10016, 'This site has an account')
      call.world.mail(`owner@${store}.example`, {
        subject: 'Your account',
        body: `Sign in as ${store} with the password ${PASSWORD}.`,
      })
      return enter(call, store, openAccount(call.world, store, call.input.text('shop_owner')))
    }),

    [`${app}/bind_list`]: action((call) => {
      storeOf(call)
      const own = userOf(call).brands
      return {
        shops: call.world
          .get(brands)
          .flatMap(({ id, sitename }) => (own.includes(id) ? [{ id, sitename }] : [])),
      }
    }),

    [`${app}/bind`]: action((call) => {
      const { uname, brands: own } = userOf(call)
      const brand = call.input.number('id')
      // Only brands of the user who has just given the password can be bound. The state is checked
      // after this, in storeOf, before enter runs.
      if (!own.includes(brand)) refuse(1012, 'This brand does not belong to your account')
      return enter(call, storeOf(call), { user: uname, brand })
    }),
  }
}

export default actions({
  ...storeApp('shopline', 'SHOPLINE', 'handle', (handle) => ({ handle })),
  ...storeApp('shopify', 'Shopify', 'shop', (store) => ({ myshopifyDomain: `${store}.myshopify.example` })),

  // Made when it is first entered: among the sample brands it would count in everybody's lists.
  'new_shop/enter': open(({ world }) => {
    const session = openAccount(world, 'pipkin', 'Pipkin Toys')
    const headers = new Headers({ location: '/brand/dashboard' })
    // Two cookies need two headers of the same name, so they are appended; set would keep only the
    // last.
    headers.append('set-cookie', `auth_token=${world.signIn({ mode: 'brand', ...session })}; Path=/`)
    headers.append('set-cookie', `Bg-Target-Brand-Id=${session.brand}; Path=/`)
    return new Response(null, { status: 303, headers })
  }),
})

/*
 * Runs the assistant's tools against a real router with an in-memory history, and checks the JSON
 * they answer with. The navigation cases cover a plain page, a filled template, a missing id, an
 * unlisted path and a redirect.
 */
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, it } from 'vitest'
import { type Router, createMemoryHistory, createRouter } from 'vue-router'
import { copilotPageTools } from './pageTools'

const component = { template: '<i/>' }
const pages = [
  { path: '/brand/billing', title: 'Payments' },
  { path: '/brand/campaign/:id/edit', title: 'Campaign' },
  { path: '/brand/closed', title: 'Closed' },
]

let router: Router
beforeEach(async () => {
  // A new store and router for each test, since the router remembers its current route and the
  // page info tool reads the brand store.
  setActivePinia(createPinia())
  router = createRouter({
    history: createMemoryHistory(),
    routes: [{ path: '/', component }, ...pages.map(({ path }) => ({ path, name: path, component }))],
  })
  // Plays a guard that turns people away: asking for /brand/closed ends at '/', which the last
  // case expects to be reported as a failure.
  router.beforeEach((to) => (to.path === '/brand/closed' ? '/' : undefined))
  await router.push('/')
})

async function call(name: string, given?: object) {
  const tool = copilotPageTools(router, pages).find((each) => each.name === name)!
  return JSON.parse(await tool.execute(given))
}

it.each([
  [
    { path: '/brand/billing', query: {} },
    { success: true, current: '/brand/billing' },
  ],
  [
    { path: '/brand/campaign/:id/edit', pathParams: { id: 'a/b c' }, query: { tab: '2' } },
    {
      success: true,
      navigated_to: '/brand/campaign/a%2Fb%20c/edit',
      current: '/brand/campaign/a%2Fb%20c/edit?tab=2',
    },
  ],
  [
    { path: '/brand/campaign/:id/edit', pathParams: { id: '' } },
    { success: false, error: '缺少 pathParams: id', hint: 'Campaign 需要先获取这些 ID 再调用' },
  ],
  [
    { path: '/brand/elsewhere' },
    {
      success: false,
      error: '路由模板 "/brand/elsewhere" 不在白名单',
      available_paths: pages.map(({ path }) => path),
    },
  ],
  [{ path: '/brand/closed' }, { success: false, current: '/' }],
])('asked for %o, answers %o', async (destination, expected) => {
  // toMatchObject ignores fields that a case doesn't list, such as navigated_to in the first.
  expect(await call('navigate_to_page', destination)).toMatchObject(expected)
})

it('tells which page is open', async () => {
  await router.push('/brand/campaign/7/edit?tab=2')
  expect(await call('get_current_page_info')).toMatchObject({ params: { id: '7' }, query: { tab: '2' } })
})

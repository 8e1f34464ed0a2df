/*
 * Checks how link text becomes an address, a page of the app or an opened tab. Tables cover the
 * pure address functions first; the second half binds an in-memory router and follows links
 * through it. The fake `window.open`, its tab, the toast, the run mode and the user agent are
 * shared, so calls are cleared and the page reset before each of those tests.
 */
import { beforeEach, describe, expect, it, vi } from 'vitest'
import { createMemoryHistory, createRouter } from 'vue-router'
import { $bus } from '../bus'
import { native } from '../native'
import { bindRouter } from '../pages/current'
import { setRunMode } from '../runMode'
import { toast } from '../toast'
import * as links from '.'

vi.mock('../toast', () => ({ toast: { info: vi.fn(), success: vi.fn(), error: vi.fn() } }))
/**
 * Its opener starts as an object, so finding null later proves that `openRouteInNewTab` cut the
 * tie.
 */
const tab = vi.hoisted(() => ({ opener: {} as unknown }))
/**
 * Has to be hoisted: `openWindow` binds `window.open` while the imports load, and would miss a
 * fake set afterwards.
 */
const open = vi.hoisted(() => (window.open = vi.fn(() => tab as Window)))

const { isDownloadFileUrl, isFileLikeUrl, normalizeExternalUrl, serverFileUrl } = links

const here = location.origin

it.each([
  ['shop.example/a', 'https://shop.example/a'],
  [' HTTP://shop.example ', 'HTTP://shop.example'],
  ['//shop.example/a', 'https://shop.example/a'],
  ['/uploads/a.jpg', `${here}/uploads/a.jpg`],
  ['/\\evil.example', `${here}/\\evil.example`],
  ['mailto:ida@example.com', ''],
  ['javascript:alert(1)', ''],
  ['java\tscript:alert(1)', ''],
  ['data:text/html,hi', ''],
  ['shop.example:8080', ''],
  ['two words', ''],
  [null, ''],
  ['instagram://media?shortcode=Ab_1', 'https://www.instagram.com/p/Ab_1/'],
  ['Instagram:media?media_id=../x', 'https://www.instagram.com/p/..%2Fx/'],
  ['instagram://', 'https://www.instagram.com/'],
  ['snssdk1233://aweme/detail/123?x=1', 'https://www.tiktok.com/video/123'],
  ['aweme://detail?id=7', 'https://www.tiktok.com/video/7'],
  ['aweme://feed', 'https://www.tiktok.com/'],
])('opens what people typed, %s, as %s', (typed, address) =>
  expect(normalizeExternalUrl(typed)).toBe(address),
)

// These resolve against `API_HOST`, here the page's own origin, and return the parsed `href`,
// which is why the space becomes `%20`.
it.each([
  ['uploads/a b.pdf', `${here}/uploads/a%20b.pdf`],
  ['/uploads/a.pdf', `${here}/uploads/a.pdf`],
  ['https://files.example/a.pdf', 'https://files.example/a.pdf'],
  ['javascript:alert(1)', ''],
  ['', ''],
])("finds the server's file %s at %s", (path, address) => expect(serverFileUrl(path)).toBe(address))

// Only the last path segment counts, without its query and in either case. `help.HTM` has an
// extension but is a page.
it.each([
  ['/files/Plan.PDF?x=1', true, true],
  ['/files/logo.jpeg', true, false],
  ['/help.HTM', false, false],
  ['/brand/dashboard', false, false],
])('%s: file %s, to download %s', (address, isFile, isDownload) => {
  expect([isFileLikeUrl(address), isDownloadFileUrl(address)]).toEqual([isFile, isDownload])
})

describe('following links', () => {
  // `rates` is on neither list of app pages, and the optional id lets `/brand/detail` match a
  // route, so that only the check for an id can turn it down.
  const pages = { my_partners: 'mine', publisher_detail: 'detail/:id?', rates: 'rates' }
  const router = createRouter({
    history: createMemoryHistory(),
    routes: [
      ...Object.entries(pages).map(([name, path]) => ({
        name,
        path: `/:lang([a-z]{2})?/brand/${path}`,
        component: {},
      })),
      { path: '/:unknown(.*)*', component: {} },
    ],
  })
  const inApp = () => vi.stubGlobal('navigator', { userAgent: 'Quillanderix/1.2' })
  // `openAppLink` doesn't hand back the navigation's promise, so a timer lets it finish.
  const settled = () => new Promise((resolve) => setTimeout(resolve))

  beforeEach(async () => {
    vi.clearAllMocks()
    setRunMode('brand')
    bindRouter(router)
    await router.push('/brand/mine')
  })

  // The language is dropped from `params`, broken JSON counts as empty, and `?id=` stands in for
  // the id only on the partner side.
  it.each([
    ['/zh/brand/detail/77?tab=a', { name: 'publisher_detail', params: { id: '77' }, query: { tab: 'a' } }],
    ['/brand/detail?id=77', undefined],
    ['https://app.quillanderix.com/brand/mine', { name: 'my_partners' }],
    ['https://quillanderix.com.evil.example/brand/mine', undefined],
    [
      '/brand/link_transfer?name=publisher_detail&params={"id":"5"}&query={',
      { name: 'publisher_detail', params: { id: '5' }, query: {} },
    ],
    ['/brand/link_transfer?name=nowhere', undefined],
  ])('%s is the page %o', (address, page) => {
    expect(links.resolveAppRoute(address)).toEqual(page && expect.objectContaining(page))
  })

  it('opens other sites without a way back into this page, and leaves what it cannot open alone', () => {
    // Never dispatched, it has no `currentTarget`, so it can't pass for a real link that the
    // browser follows itself.
    const click = new MouseEvent('click', { cancelable: true })
    expect(links.openExternalLink('mailto:ida@example.com', click)).toBe(false)
    expect(click.defaultPrevented).toBe(false)
    expect(links.openExternalLink('shop.example', click)).toBe(true)
    expect(click.defaultPrevented).toBe(true)
    expect(open.mock.calls).toEqual([['https://shop.example', '_blank', 'noopener']])
  })

  it('remembers where a partner opened beside the list came from', () => {
    expect(
      links.openRouteInNewTab({ name: 'publisher_detail', params: { id: 7 }, query: { tab: 'a' } }),
    ).toBe(true)
    // No `noopener` here, unlike for other sites: the new tab needs its opener for a moment to
    // take over the brand.
    expect(open.mock.calls).toEqual([['/brand/detail/7?tab=a&from=my_partners', '_blank']])
    expect(tab.opener).toBeNull()
    // The test router has no `billing`, so resolving it throws and no tab opens.
    expect(links.openRouteInNewTab({ name: 'billing' })).toBe(false)
  })

  it('keeps to what the phone app shows', async () => {
    inApp()
    // True although nothing opens: the message counts as handling the link.
    expect(links.openAppLink('/brand/rates')).toBe(true)
    expect(toast.info).toHaveBeenCalledWith('This page is not available in the App', expect.anything())
    links.openAppLink('/brand/detail/5')
    await settled()
    expect(router.currentRoute.value.fullPath).toBe('/brand/detail/5')
    expect(open).not.toHaveBeenCalled()
  })

  it("opens a site in the phone's frame where there is one, and falls back to the browser", async () => {
    inApp()
    // The failure leads on to the system browser, and as no such service is set, to a plain tab.
    native.openInAppBrowser = vi.fn().mockRejectedValue(new Error('no web view'))
    await links.openInAppWebView('shop.example/a')
    expect(native.openInAppBrowser).toHaveBeenCalledWith('https://shop.example/a', 'shop.example')
    expect(open).toHaveBeenCalledOnce()

    vi.unstubAllGlobals()
    const show = vi.fn()
    // A listener alone decides that the page shows the site itself; without one a tab would open,
    // and the count below would be two.
    $bus.on('open-inapp-link', show)
    await links.openInAppWebView('shop.example/a', 'Shop')
    expect(show).toHaveBeenCalledWith({ url: 'https://shop.example/a', title: 'Shop' })
    expect(open).toHaveBeenCalledOnce()
  })
})

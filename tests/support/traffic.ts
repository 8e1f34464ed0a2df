import type { BrowserContext, Frame, Page, Request } from '@playwright/test'

/** Resolves when the page has drawn what it knows by now. */
export const drawn = (page: Page) =>
  page.evaluate(() => new Promise((done) => requestAnimationFrame(() => requestAnimationFrame(done))))

/** What lasts by its nature. */
const STREAMS = ['eventsource', 'media']

/** Gives a function that tells which addresses the browser is still waiting for. */
export function watchTraffic(context: BrowserContext) {
  const open = new Set<Request>()
  const leaving = new Set<Frame>()
  const drop = (isGone: (frame: Frame) => boolean) =>
    open.forEach((request) => isGone(request.frame()) && open.delete(request))

  context.on('requestfinished', (request) => open.delete(request))
  context.on('requestfailed', (request) => open.delete(request))
  context.on('page', (page) => {
    page.on('request', (request) => {
      if (request.isNavigationRequest()) leaving.add(request.frame())
      else if (!STREAMS.includes(request.resourceType())) open.add(request)
    })
    // Of what a document had asked for when it went, no end is reported.
    page.on('framenavigated', (frame) => leaving.delete(frame) && drop((each) => each === frame))
    page.on('framedetached', (frame) => drop((each) => each === frame))
    page.on('close', () => drop((frame) => frame.page() === page))
  })
  return () => [...open].map((request) => request.url())
}

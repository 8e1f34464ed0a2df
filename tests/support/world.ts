import { randomUUID } from 'node:crypto'
import { expect, test as base, type BrowserContext } from '@playwright/test'
import type { Fault } from '~sandbox/core/faults'
import type { Letter, LoggedRequest } from '~sandbox/core/world'
import { frozenPages } from './frozen'
import { beOlderBrowser } from './olderBrowser'
import { drawn, watchTraffic } from './traffic'

export { expect }

/** The sample data of one test: nobody else changes it. */
export class TestWorld {
  /** The addresses that the browser is still waiting for. */
  readonly awaited: () => string[]

  constructor(
    readonly name: string,
    private readonly context: BrowserContext,
  ) {
    this.awaited = watchTraffic(context)
  }

  /** Signs a sample user in, as listed on the page /sandbox, without going through the form. */
  signIn(user: string) {
    return this.send('session', { user })
  }
  /** Ends all sessions, as time does. */
  expire() {
    return this.send('expire')
  }
  /** Makes an action refuse, answer nothing or fail. */
  fault(action: string, fault: Omit<Fault, 'action'> & { mode: Exclude<Fault['mode'], 'hold'> }) {
    return this.send(`faults/${randomUUID()}`, { action, ...fault })
  }
  /** Keeps back the answers to an action's next requests; later ones pass. */
  async hold(action: string, times = 1) {
    const control = `faults/${randomUUID()}`
    await this.send(control, { action, mode: 'hold', times })
    const held = () => this.read<string[]>(control)
    const arrived = (count = times) =>
      expect.poll(async () => (await held()).length, `requests for ${action}`).toBeGreaterThanOrEqual(count)
    return {
      /** Resolves when all of them, or so many, have been asked for. */
      arrived,
      /** Resolves when the page has taken the answers in, so that what they must not change can be checked. */
      release: async () => {
        await arrived()
        const urls = await held()
        await this.context.request.delete(`/sandbox/${control}`)
        await expect.poll(() => this.awaited().filter((url) => urls.includes(url))).toEqual([])
        await this.drawn()
      },
    }
  }
  /** Resolves when all that was asked for has come and is drawn, and that has led to no further request. */
  async settled() {
    const awaited = async () => {
      const before = this.awaited()
      await this.drawn()
      return [...before, ...this.awaited()]
    }
    await expect.poll(awaited, { message: 'requests without an answer', intervals: [50] }).toEqual([])
  }
  async mend() {
    await this.context.request.delete('/sandbox/faults')
  }
  /** The requests received so far, oldest first. */
  async log(action?: string) {
    const all = await this.read<LoggedRequest[]>('log')
    return action ? all.filter((request) => request.action === action) : all
  }
  async clearLog() {
    await this.context.request.delete('/sandbox/log')
  }
  /** Mails and text messages "sent" so far, newest first. */
  letters() {
    return this.read<Letter[]>('letters')
  }
  /** Where the local back end lacked an action, or broke. */
  async flaws() {
    return [...new Set((await this.log()).flatMap(({ flaw }) => flaw ?? []))]
  }
  forget() {
    return this.send('reset')
  }

  private drawn() {
    // A page may go elsewhere meanwhile.
    return Promise.allSettled(this.context.pages().map(drawn))
  }
  private async send(control: string, data: object = {}) {
    const answer = await this.context.request.post(`/sandbox/${control}`, { data })
    if (!answer.ok()) throw new Error(`/sandbox/${control}: ${await answer.text()}`)
  }
  private async read<T>(control: string) {
    return (await (await this.context.request.get(`/sandbox/${control}`)).json()) as T
  }
}

export const test = base.extend<{ world: TestWorld; noPageErrors: void }>({
  // One thread serves all tests; it needn't compress every file for each of them.
  extraHTTPHeaders: async ({}, use) =>
    use({ 'x-sandbox-world': randomUUID(), 'accept-encoding': 'identity' }),

  world: [
    async ({ context, extraHTTPHeaders }, use) => {
      const world = new TestWorld(extraHTTPHeaders!['x-sandbox-world']!, context)
      await use(world)
      const flaws = await world.flaws()
      await world.forget()
      expect(flaws, 'requests that the local back end could not answer').toEqual([])
    },
    { auto: true },
  ],

  // Phones are updated least: their journeys run without what the oldest browsers lack.
  context: async ({ context, isMobile }, use) => {
    if (isMobile) await context.addInitScript(beOlderBrowser)
    await use(context)
  },

  noPageErrors: [
    async ({ context }, use, { errors: failures }) => {
      const errors: unknown[] = []
      context.on('weberror', (event) => errors.push(event.error()))
      await use()
      if (failures.length) expect(await frozenPages(context), 'pages that no longer answer').toEqual([])
      expect(errors, 'errors that no code caught').toEqual([])
    },
    { auto: true },
  ],
})

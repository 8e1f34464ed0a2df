import { randomUUID } from 'node:crypto'
import { expect, test as base, type BrowserContext } from '@playwright/test'
import type { Fault, Letter, LoggedRequest } from '~sandbox/core/world'

export { expect }

/** The sample data of one test: nobody else changes it. */
export class TestWorld {
  constructor(
    readonly name: string,
    private readonly context: BrowserContext,
  ) {}

  /** Signs a sample user in, as listed on the page /sandbox, without going through the form. */
  signIn(user: string) {
    return this.send('session', { user })
  }
  /** Ends all sessions, as time does. */
  expire() {
    return this.send('expire')
  }
  /** Makes an action refuse, answer late, answer nothing or fail. */
  fault(action: string, fault: Omit<Fault, 'action'>) {
    return this.send('faults', { action, ...fault })
  }
  async mend() {
    await this.context.request.delete('/sandbox/faults')
  }
  /** The requests received so far, oldest first. */
  async log(action?: string) {
    const all = await this.read<LoggedRequest[]>('log')
    return action ? all.filter((request) => request.action === action) : all
  }
  /** Mails and text messages "sent" so far, newest first. */
  letters() {
    return this.read<Letter[]>('letters')
  }
  forget() {
    return this.send('reset')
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
  extraHTTPHeaders: async ({}, use) => use({ 'x-sandbox-world': randomUUID() }),

  world: async ({ context, extraHTTPHeaders }, use) => {
    const world = new TestWorld(extraHTTPHeaders!['x-sandbox-world']!, context)
    await use(world)
    await world.forget()
  },

  noPageErrors: [
    async ({ context }, use) => {
      const errors: unknown[] = []
      context.on('weberror', (event) => errors.push(event.error()))
      await use()
      expect(errors, 'errors that no code caught').toEqual([])
    },
    { auto: true },
  ],
})

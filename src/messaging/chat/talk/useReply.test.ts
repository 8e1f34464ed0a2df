/*
 * Checks that an unsent message outlives a reload of the page for its own writer alone. Resetting
 * the modules plays the reload: the drafts in memory are gone while session storage stays, so a
 * text found later came from there.
 */
import { createPinia, setActivePinia } from 'pinia'
import { expect, it, vi } from 'vitest'
import { effectScope, nextTick } from 'vue'

/** What is written to one brand, after the page has loaded anew. */
async function load(account: { uid: number; sub_user?: { id: number } }) {
  vi.resetModules()
  // Imported after the reset, or the old modules would still hold their drafts.
  const { setRunMode } = await import('@/core/runMode')
  const { usePartnerStore } = await import('@/core/session/partnerStore')
  const { useReply } = await import('./useReply')
  setRunMode('partner')
  setActivePinia(createPinia())
  const store = usePartnerStore()
  store.$patch({ token: 'own', accountDetails: account })
  const { reply } = effectScope().run(() => useReply('61843'))!
  return { store, reply }
}

it('keeps a half-written message for its writer, until that person signs out', async () => {
  const sub = { uid: 7, sub_user: { id: 3 } }
  const file = '<a data-w-e-type="attachment" href="/files/1.pdf">terms.pdf</a>'
  const { reply } = await load(sub)
  reply.isSending = true
  reply.html = `<p>Hello ${file}<img alt="" style="max-width: 100%"></p>`
  // A watcher stores the text, and it has run only after the tick.
  await nextTick()
  expect((await load({ uid: 7 })).reply.html).toBe('')

  const again = await load(sub)
  expect(again.reply).toEqual({ html: `<p>Hello ${file}</p>`, isSending: false })
  again.store.clearToken({ isExpired: true })
  // Room is made for the next session.
  again.store.clearToken()
  const later = await load(sub)
  expect(later.reply.html).toContain('Hello')
  later.store.clearToken()
  expect((await load(sub)).reply.html).toBe('')
})

// Broken JSON, a bare number, and an object under this writer's own key: 7, no sub-user and 61843
// join to 7,,61843.
it.each(['{', '7', '{"7,,61843":{}}'])('begins anew where %s is stored', async (stored) => {
  sessionStorage.setItem('chat_unsent_partner', stored)
  const { reply } = await load({ uid: 7 })
  expect(reply.html).toBe('')
  reply.html = 'Hello'
  await nextTick()
  expect((await load({ uid: 7 })).reply.html).toBe('Hello')
})

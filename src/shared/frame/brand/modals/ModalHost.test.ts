import { flushPromises, mount } from '@vue/test-utils'
import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, it, vi } from 'vitest'
import { useBrandStore } from '@/core/session/brandStore'
import { offerModals } from '../modals'
import GiveBonusDialog from './GiveBonusDialog.vue'
import InviteTypeChooser from './InviteTypeChooser.vue'
import ModalHost from './ModalHost.vue'

vi.mock('@/core/toast', () => ({ toast: { info: vi.fn() } }))
vi.mock('./InviteTypeChooser.vue', () => ({
  default: { props: ['visible', 'withProgram'], template: '<i/>' },
}))
vi.mock('./GiveBonusDialog.vue', () => ({ default: { template: '<i/>' } }))
vi.mock('@/shared/notices/NoticeDrawer.vue', () => ({ default: { template: '<i/>' } }))
// The real vue-router stays except for useRoute: the host is mounted without a router, so nothing
// would provide a route.
vi.mock('vue-router', async (original) => ({
  ...(await original<object>()),
  useRoute: () => ({ query: {} }),
}))

/**
 * Makes a loader like those that areas offer. The name lets getComponent find the dialog, and only
 * declared props turn up in props(), so the tests can compare them as a whole.
 */
const dialog = (name: string, ...props: string[]) => {
  const component = { name, props, emits: ['close'], template: '<i/>' }
  // Vue's async components unwrap `default` only from something marked as a module, hence the mark
  // on this plain object.
  return () => Promise.resolve({ __esModule: true, default: component })
}
offerModals({
  InfluencerCampaign: dialog('InfluencerCampaign', 'userId', 'userName'),
  ChatModel: dialog('ChatModel', 'mediumId', 'userId'),
  BillModal: dialog('BillModal', 'visible'),
} as Parameters<typeof offerModals>[0])

let store: ReturnType<typeof useBrandStore>
// The Pinia must be active before the store is asked for; mount gets no plugin, so the host finds
// the same store through it.
beforeEach(() => {
  setActivePinia(createPinia())
  store = useBrandStore()
})
const host = () => mount(ModalHost)
/** A dialog is loaded first, and drawn after that. */
const settled = () => flushPromises().then(flushPromises)

it('leads from the question to the composer, and forgets the invitation when that closes', async () => {
  const screen = host()
  store.setInflu({
    showInvite: true,
    uids: '4,5',
    inviteUserName: 'Two people',
    show_affiliate_program: false,
  })
  await settled()
  const chooser = screen.getComponent(InviteTypeChooser)
  expect(chooser.props()).toEqual({ visible: true, withProgram: false })

  chooser.vm.$emit('campaign')
  await settled()
  const composer = screen.getComponent({ name: 'InfluencerCampaign' })
  expect(composer.props()).toEqual({ userId: '4,5', userName: 'Two people' })

  composer.vm.$emit('close')
  // Both dialogs report their end before the invitation is checked. The composer stays mounted and
  // just loses its person, and show_affiliate_program returns to true although the test had set it
  // to false.
  chooser.vm.$emit('closed')
  await settled()
  expect(composer.props()).toEqual({ userId: undefined, userName: '' })
  expect(store.influ).toMatchObject({ showInvite: false, uids: undefined, show_affiliate_program: true })
})

it('writes to the same person again after the composer was closed', async () => {
  const screen = host()
  // Assigning a value that is already there triggers no watcher, so the second 7 opens the
  // composer only if closing it took the first 7 back.
  for (const person of [7, 7]) {
    store.chatUserId = person
    await settled()
    const composer = screen.getComponent({ name: 'ChatModel' })
    expect(composer.props('userId')).toBe(person)
    composer.vm.$emit('close')
    await settled()
    expect(composer.props('userId')).toBeUndefined()
  }
})

it('hands a bonus over to the payment; the phone app refuses both', async () => {
  const payment = { type: 'pay' as const, amount: 5, data: { payment_type: 'bonus' } }
  const screen = host()
  screen.getComponent(GiveBonusDialog).vm.$emit('submit', payment)
  await settled()
  expect(screen.getComponent({ name: 'BillModal' }).props('visible')).toBe(true)

  vi.stubGlobal('navigator', { userAgent: 'Quillanderix/1.0' })
  host()
  // Read without waiting: a host that mounts in the phone app must have dropped the payment by the
  // end of its setup. The bonus below comes later and is refused through the store's change, which
  // takes a tick.
  expect(store.payInfo).toBe(false)
  store.bonusInfo = { uid: 5 }
  await settled()
  expect(store.bonusInfo).toBeUndefined()
})

import { flushPromises, mount } from '@vue/test-utils'
import { beforeEach, expect, it, vi } from 'vitest'
import { type Answer, done, failed } from '@/core/answer'
import { toast } from '@/core/toast'
import { required } from './problems'
import { useForm } from './useForm'

vi.mock('@/core/toast', () => ({ toast: { error: vi.fn() } }))
beforeEach(() => void vi.mocked(toast.error).mockClear())

const sound = { name: 'Winter', rows: [{ rate: '5' }], day: new Date(0) }
type Options = Parameters<typeof useForm<typeof sound, null>>[1]

/** A form whose request is answered by hand. */
function open(more: Partial<Options> = {}) {
  let release: (answer: Answer<null>) => void
  const send = vi.fn(() => new Promise<Answer<null>>((resolve) => (release = resolve)))
  let form!: ReturnType<typeof useForm<typeof sound, null>>
  mount({
    setup() {
      form = useForm(sound, {
        rules: ({ name, rows }) => ({
          name: required(name, 'No name'),
          rows: rows.map(({ rate }) => ({ rate: required(rate, 'No rate') })),
        }),
        complaints: ({ code, message }) => code === 7 && { name: message },
        send,
        ...more,
      })
      return () => null
    },
  })
  async function answer(given: Answer<null>) {
    release(given)
    await flushPromises()
  }
  return { form, send, answer }
}

it('shows a problem once its field was left, and none on a row added in place of a wrong one', async () => {
  const { form } = open()
  const rate = () => form.field('rows.1.rate')
  form.values.rows.push({ rate: '' })
  expect(rate().error).toBe('')
  rate().onLeave()
  expect(rate().error).toBe('No rate')
  form.values.rows.pop()
  await flushPromises()
  form.values.rows.push({ rate: '' })
  expect(rate().error).toBe('')
})

it('sends nothing that is wrong, and says in a toast what no field shows', async () => {
  const { form, send } = open()
  form.values.name = ' '
  await form.submit()
  expect(send).not.toHaveBeenCalled()
  expect(toast.error).toHaveBeenCalledExactlyOnceWith('No name', expect.anything())
})

it('sends once, and counts what was typed meanwhile as a change', async () => {
  const { form, send, answer } = open()
  expect(form.changed).toBe(false)
  form.values.rows[0]!.rate = '6'
  void form.submit()
  void form.submit()
  expect(send).toHaveBeenCalledOnce()
  form.values.rows[0]!.rate = '7'
  await answer(done(null))
  expect([form.busy, form.changed]).toEqual([false, true])
  form.reset()
  expect([form.values.rows[0]!.rate, form.changed]).toEqual(['6', false])
  expect(form.values.day).toBe(sound.day)
})

it('holds a complaint against the value that was sent, and not against the next record', async () => {
  const { form, answer } = open()
  void form.submit()
  await answer(failed('refused', 'Taken', 7))
  expect(form.field('name').error).toBe('Taken')
  form.values.name = 'Spring'
  expect(form.field('name').error).toBe('')

  void form.submit()
  form.reset({ ...sound, name: 'Spring' })
  await answer(failed('refused', 'Taken', 7))
  expect(form.field('name').error).toBe('')
})

it('asks the server before it sends', async () => {
  const problem = vi.fn(async ({ name }: { name: string }) => name === 'Winter' && 'Taken')
  const { form, send } = open({ asks: [{ path: 'name', problem }] })
  await form.submit()
  expect(form.field('name').error).toBe('Taken')
  expect(send).not.toHaveBeenCalled()
  form.values.name = 'Spring'
  void form.submit()
  // The click that sends also leaves the field.
  form.field('name').onLeave()
  await flushPromises()
  expect(send).toHaveBeenCalledOnce()
  expect(problem).toHaveBeenCalledTimes(2)
})

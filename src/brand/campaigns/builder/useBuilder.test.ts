import { createPinia, setActivePinia } from 'pinia'
import { beforeEach, expect, test, vi } from 'vitest'
import { createApp } from 'vue'
import { toast } from '@/core/toast'
import { secondsOf } from '../campaign'
import type { CampaignTask } from '../records'
import { useBuilder } from './useBuilder'

vi.mock('@/core/toast', () => ({ toast: { error: vi.fn() } }))
beforeEach(() => {
  vi.clearAllMocks()
  setActivePinia(createPinia())
})

type Builder = ReturnType<typeof useBuilder>
const [start_time, end_time] = secondsOf(['2040-03-03', '2040-03-05'])
const task = { format: 'Video', quantity: 1, deadline_post_end: end_time } as CampaignTask

function filled() {
  let builder!: Builder
  createApp({ setup: () => void (builder = useBuilder()), render: () => null }).mount(
    document.createElement('div'),
  )
  Object.assign(builder.main.values, {
    name: ' Soup ',
    amount_total: 900,
    days: ['2040-03-03', '2040-03-05'],
    description: 'Cook',
    objective: 'Sell',
  })
  builder.main.values.pay.gift = { isOn: true, lower: 0, upper: 30 }
  Object.assign(builder.targets.values, {
    location: [{ country_id: 1 }],
    gender: 'All',
    age: { lower: 18, upper: 18 },
    interests: 'Food',
  })
  builder.chooseProducts([{ id: 7 }, { id: 8 }])
  builder.saveTask(task)
  return builder
}

async function walk(builder: Builder) {
  builder.stepIndex.value = 1
  for (let step = 1; step < 8; step++) await builder.next()
}

test('the request holds what the steps gave, and nothing of what was taken back', async () => {
  const builder = filled()
  builder.main.values.pay.cps = { isOn: true, lower: 1, upper: 5 }
  await walk(builder)
  builder.main.values.pay.cps.isOn = false
  await walk(builder)
  expect(builder.formData.value).toEqual({
    name: ' Soup ',
    currency_id: '2',
    amount_total: 900,
    start_time,
    end_time,
    description: 'Cook',
    objective: 'Sell',
    gift_card_amount_lower: 0,
    gift_card_amount_upper: 30,
    location: [{ country_id: 1 }],
    gender: 'All',
    age_group: { fromNum: 18, toNum: 18 },
    age_lower: 18,
    age_upper: 18,
    interests: 'Food',
    target_description: '',
    creatives: { text: [], image: [], video: [] },
    is_custom_coupon: '0',
    is_coupon_attribution: '0',
    campaign_coupon: [],
    free_product_list: '7,8',
    products: [{ id: 7 }, { id: 8 }],
    tasks: [task],
  })
})

test.each<[string, (builder: Builder) => unknown, number]>([
  ['The name cannot be blank', ({ main }) => (main.values.name = '  '), 1],
  ['highest gift card', ({ main }) => (main.values.pay.gift.lower = null), 1],
  ['free sample', ({ main }) => (main.values.pay.isFree = true), 5],
  ['at least one task', ({ tasks }) => (tasks.value = []), 6],
  ['Task 1 ends after the campaign', ({ main }) => (main.values.days = ['2040-03-03', '2040-03-04']), 6],
])('a toast says "%s", and the step stays', async (said, spoil, step) => {
  const builder = filled()
  spoil(builder)
  await walk(builder)
  expect(builder.stepIndex.value).toBe(step)
  expect(toast.error).toHaveBeenLastCalledWith(expect.stringContaining(said))
})

import { expect, it, vi } from 'vitest'
import { CHANNEL } from '@/shared/channels/channels'
import { type ChannelForm, firstChannelOf, newChannelForm, problemsOf } from './channelForm'

vi.mock('@/core/toast', () => ({ toast: {} }))

const country = [{ id: 7, name_en: 'USA', continent: 'NA' }]
const filled = (more: Partial<ChannelForm>): ChannelForm => ({
  ...newChannelForm({ country }),
  picture: '/logo.png',
  partnerType: 2,
  categories: { 1: [100, 300], 2: [200], 3: [100] },
  ...more,
})
const wrong = (...args: Parameters<typeof problemsOf>) =>
  Object.entries(problemsOf(...args)).flatMap(([field, problem]) => (problem ? [field] : []))

it('asks each kind of channel for what it needs', () => {
  const empty = newChannelForm({ country: [] })
  const always = ['picture', 'url', 'categories', 'customer_reach']
  expect(wrong(empty, CHANNEL.website, false).toSorted()).toEqual([...always, 'partnerType'].toSorted())
  expect(wrong(empty, CHANNEL.website, true)).toEqual(always)
  expect(wrong(empty, CHANNEL.social, false)).toEqual(always)
  expect(wrong({ ...empty, phoneType: null }, CHANNEL.app, true)).toContain('phoneType')
  expect(wrong(filled({ url: 'https://porch.example' }), CHANNEL.website, false)).toEqual([])
})

it('sends an account on X under that name, whatever its address', () => {
  const form = filled({ network: 'twitter', url: ' https://mobile.twitter.com/porch ' })
  expect(firstChannelOf(form, CHANNEL.social, false).channel).toEqual({
    type: 'X',
    url: 'https://mobile.twitter.com/porch',
    category: '200',
    brief: '',
    is_default: 1,
    customer_reach: [7],
  })
})

it('sends no way of promoting for agencies', () => {
  const form = filled({ url: 'https://porch.example' })
  expect(firstChannelOf(form, CHANNEL.website, false).channel).toMatchObject({ partner_type: 2 })
  expect(firstChannelOf(form, CHANNEL.website, true).channel).not.toHaveProperty('partner_type')
})

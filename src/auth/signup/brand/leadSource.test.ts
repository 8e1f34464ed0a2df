import { expect, it, vi } from 'vitest'
import { leadOf, withoutOwnParameters } from './leadSource'

vi.mock('@/core/toast', () => ({ toast: {} }))

it('names the channel of the first parameter that has a value, and keeps them all', () => {
  expect(leadOf({ ttclid: 't1', page: '2', fbclid: 'f1', gclid: '' })).toEqual({
    channel: 'facebook',
    channel_vid: 'f1',
    channel_params: { fbclid: 'f1', ttclid: 't1' },
  })
  expect(leadOf({ page: '2', gclid: '' })).toBeUndefined()
})

it('reports the page without what tells who somebody is', () => {
  expect(
    withoutOwnParameters('https://app.example.com/brand/signup?gclid=1&third_token=secret&email=a%40b.c'),
  ).toBe('https://app.example.com/brand/signup?gclid=1')
})

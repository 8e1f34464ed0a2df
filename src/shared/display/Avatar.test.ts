import { mount } from '@vue/test-utils'
import { expect, it } from 'vitest'
import { APP_CONFIG } from '@/core/settings'
import Avatar from './Avatar.vue'

it.each([
  ['https://shop.example/mug.jpg', 1],
  [`${APP_CONFIG.OSS_HOST}mug.jpg`, 2],
])('gives way to the first letter when %s and its copies fail', async (avatar, addresses) => {
  const shown = mount(Avatar, {
    props: { item: { avatar, nickname: 'Mug' } },
    global: { stubs: { PicturePreview: { template: '<i><slot /></i>' } } },
  })
  for (let nth = 0; nth < addresses; nth++) await shown.get('img').trigger('error')
  expect(shown.find('img').exists()).toBe(false)
  expect(shown.text()).toBe('M')
})

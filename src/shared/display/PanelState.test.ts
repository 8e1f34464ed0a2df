import { mount } from '@vue/test-utils'
import { expect, it, vi } from 'vitest'
import { h, nextTick } from 'vue'
import { done } from '@/core/answer'
import { useLoad } from '@/core/api/useLoad'
import PanelState from './PanelState.vue'

vi.mock('./Loading.vue', () => ({ default: { template: '<i/>' } }))

it('keeps a panel that cannot be drawn to itself, until other data come', async () => {
  vi.spyOn(console, 'error').mockImplementation(() => {})
  const answers = [{ name: null }, { name: 'Thrift Pilot' }]
  const panel = useLoad(async () => done(answers.shift()!))
  await panel.load()

  const Name = (props: { of: { name: string | null } }) => h('b', props.of.name!.toUpperCase())
  Name.props = ['of']
  const page = mount(
    {
      render: () => [
        h('i', 'The rest'),
        h(
          PanelState,
          { of: panel as never },
          { default: ({ data }: { data: never }) => h(Name, { of: data }) },
        ),
      ],
    },
    { global: { stubs: { ElButton: true } } },
  )
  await nextTick()
  expect(page.text()).toContain('The rest')
  expect(page.text()).toContain("didn't load")

  await panel.reload()
  await nextTick()
  expect(page.find('b').text()).toBe('THRIFT PILOT')
})

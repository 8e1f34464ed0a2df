/*
 * Serves a made-up directory of service providers in three groups. Both actions build it anew
 * through groups, which checks the scope first: one returns the first six providers of each group
 * beside the full count, the other passes a single group's whole list to page.
 */
import type { listGroups, listProviders } from '@/devdocs/ecosystem/ecosystem.api'
import { actions, brand, type BrandCall, checkScope, page, refuse, wholeAddress } from '~sandbox/core'

const places = ['Harbour', 'Summit', 'Meadow', 'Lantern', 'Copper', 'Juniper', 'Atlas', 'Ember']
const logos = ['tarn', 'oakmoor', 'pipkin', 'brackenfell', 'cardle']
/**
 * Names are the trades times the eight places, cut to count: one trade gives 8, cut to 6 or 7, and
 * five give exactly 40. A larger count would promise more than the list holds.
 */
const kinds = [
  {
    id: 1,
    name: 'Logistics',
    count: 6,
    trades: ['Freight'],
    intro: 'Stores, packs and ships orders for shops that sell abroad.',
  },
  {
    id: 2,
    name: 'Payments',
    count: 7,
    trades: ['Pay'],
    intro: 'Collects in local currencies and pays out in yours.',
  },
  {
    id: 3,
    name: 'Agencies',
    count: 40,
    trades: ['Media', 'Growth', 'Studio', 'Partners', 'Works'],
    intro: 'Runs affiliate programmes, from recruiting partners to the monthly report.',
  },
]

/**
 * Provider ids stay apart as long as a group has at most 100 entries: the first agency is 300, the
 * last 339.
 */
function groups(call: BrandCall) {
  checkScope(call, 'view_ecosystem_matrix')
  return kinds.map(({ id, name, count, trades, intro }) => ({
    id,
    name,
    count,
    list: trades
      .flatMap((trade) => places.map((place) => `${place} ${trade}`))
      .slice(0, count)
      .map((title, index) => ({
        id: id * 100 + index,
        title,
        intro,
        logo: wholeAddress(call, `/sandbox/files/${logos[index % logos.length]}.svg`),
        url:
          title === 'Ember Works'
            ? 'javascript:alert(document.domain)'
            : `https://${title.replace(' ', '-').toLowerCase()}.example`,
      })),
  }))
}

export default actions({
  'tools/matrix_list': brand<typeof listGroups>((call) =>
    groups(call).map((group) => ({ ...group, list: group.list.slice(0, 6) })),
  ),
  'tools/matrix_detail': brand<typeof listProviders>((call) => {
    const group = groups(call).find(({ id }) => id === call.input.number('group_id'))
    return group ? page(group.list, call.input) : refuse(1, 'This group does not exist')
  }),
})

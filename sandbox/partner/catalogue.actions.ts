import { actions, brands, page, partner, stamped } from '~sandbox/core'

export default actions({
  'brand/list': stamped(
    partner(({ world, input }) => {
      const word = input.text('search_word').toLowerCase()
      return page(
        world.get(brands).filter(({ sitename }) => sitename.toLowerCase().includes(word)),
        input,
      )
    }),
  ),
})

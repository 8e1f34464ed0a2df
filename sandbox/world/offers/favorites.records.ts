import { productsOf, records, type World } from '~sandbox/core'

/** Which partner has marked which product. Ida has more than a page of shop products, and 120 on Amazon in the US. */
export const favorites = records('product-favorites', (world) => {
  const all = productsOf(world)
  return [
    ...all.filter(({ id, feed }) => feed !== 'amazon' && id % 9 === 0),
    ...all.filter(({ marketplace }) => marketplace === 'US').slice(-120),
  ].map(({ id }) => ({ uid: 18224, product: id }))
})

/** With the marks of partners that nobody signs in as. */
export const favoriteCount = (world: World, id: number) =>
  ((id * 7) % 31) + world.get(favorites).filter(({ product }) => product === id).length

export const isFavorite = (world: World, uid: number, id: number) =>
  world.get(favorites).some((mark) => mark.uid === uid && mark.product === id)

/*
 * Works out a brand's market from its category: who its rivals are and what goods they sell.
 * Brands with the same logo count as one maker and are left out of the rivals.
 */
import { type Brand, type World, brands } from '~sandbox/core'
import { categories } from '~sandbox/core/lists'

/**
 * Categories 1203 and 1247 both give 12 and so belong together.
 */
const familyOf = ({ category }: Brand) => Math.floor(category / 100)

/** Other makers' brands of the same category, the closest first. */
export const rivalsOf = (world: World, own: Brand) =>
  world
    .get(brands)
    .filter(
      (other) =>
        familyOf(other) === familyOf(own) && other.id !== own.id && (!own.logo || other.logo !== own.logo),
    )
    .sort((one, other) => Number(other.category === own.category) - Number(one.category === own.category))

/**
 * Looks among child categories only, so a brand filed under a parent category would throw here.
 */
export const goodsOf = (brand: Brand) =>
  categories
    .flatMap(({ children }) => children)
    .find(({ id }) => id === brand.category)!
    .en_title.toLowerCase()

export const praises = [
  'Build quality',
  'Design',
  'Easy returns',
  'Fair price',
  'Quick delivery',
  'Lasts long',
]
export const faults = ['Price', 'Small range', 'Often sold out', 'Slow support']

/** In percent, with one decimal. */
export const shareOf = (part: number, whole: number) => (whole ? Math.round((part / whole) * 1000) / 10 : 0)

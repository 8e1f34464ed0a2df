import { randomUUID } from 'node:crypto'
import { brands, records, refuse, wholeAddress, type BrandCall, type Call } from '~sandbox/core'

/** A brand's errand on another company's page, which knows nothing of its session. */
interface Visit {
  state: string
  brand: number
  door: 'amazon_ads/authorise' | 'walmart/authorise' | 'test_shop/open'
  /** What was asked for, and what the brand answered there. */
  detail?: string
  answer?: string
}

export const visits = records('outside-visits', (): Visit[] => [])

export function openDoor(call: BrandCall, door: Visit['door'], detail?: string) {
  const state = randomUUID()
  call.world.get(visits).push({ state, brand: call.brand.id, door, detail })
  return { state, address: wholeAddress(call, `/a/${door}?state=${state}`) }
}

/** The visit that the request's `state` names. */
export function visitOf(call: Call | BrandCall, door: Visit['door']) {
  const all = call.world.get(visits)
  const visit = all.find((one) => one.door === door && one.state === call.input.text('state'))
  if (!visit || ('brand' in call && call.brand.id !== visit.brand))
    refuse(1, 'This authorisation has run out')
  return {
    visit,
    brand: call.world.get(brands).find(({ id }) => id === visit.brand)!,
    end: () => void all.splice(all.indexOf(visit), 1),
  }
}

export const walmartDoor = (call: BrandCall) => ({
  walmartAuthorizeUri: openDoor(call, 'walmart/authorise').address,
})

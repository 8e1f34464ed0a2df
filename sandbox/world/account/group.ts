/*
 * Lets a main user found a further brand next to the present one. addBrand does not look for a
 * taken name itself, so checkNewBrand has to run before it. The new brand takes its category,
 * currency, timezone and commission from the present one.
 */
import { brands, refuse, type BrandCall } from '~sandbox/core'
import { checkMain } from './users'

export const BRAND_PRICE = 199

export function checkNewBrand(call: BrandCall) {
  checkMain(call)
  if (call.world.get(brands).some(({ sitename }) => sitename === call.input.text('sitename')))
    refuse(1, 'A brand of this name exists')
}

export function addBrand({ world, me, brand, input }: BrandCall) {
  const id = world.newId()
  // AMZ gives 'AMAZON' and platform 'none'; a type outside the map gives '' and platform 'dtc'.
  const special_type = ({ AMZ: 'AMAZON', WMT: 'WALMART' } as const)[input.text('brand_type')] ?? ''
  const { category, currency, timezone, commission } = brand
  world.get(brands).push({
    id,
    m_id: id + 50_000,
    sitename: input.text('sitename'),
    site_url: input.text('siteurl'),
    logo: '',
    about: '',
    regions: [],
    category,
    currency,
    timezone,
    commission,
    special_type,
    platform: special_type ? 'none' : 'dtc',
    program_status: 0,
    balance: 0,
    isNew: true,
  })
  me.brands = [...me.brands, id]
}

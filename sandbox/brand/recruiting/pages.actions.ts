/*
 * Keeps the recruitment pages of brands and serves the published ones to visitors. The list starts
 * with ten sample pages of one brand; a brand's own actions reach its pages through own and asked,
 * which check the scope, while the public lookup is open. Deleting is a status: the row stays in
 * the list, and the lookups and the address check pass over it.
 */
import { pick } from 'es-toolkit'
import type {
  PageStatus,
  StoredPage,
  findPage,
  getPage,
  listPages,
} from '@/brand/discovery/recruitment/recruitment.api'
import {
  actions,
  brand,
  brands,
  checkScope,
  open,
  page,
  popular,
  records,
  refuse,
  type Brand,
  type BrandCall,
} from '~sandbox/core'
import { currencyOf } from '~sandbox/core/lists'
import { LOCK_DAYS } from '~sandbox/world/account/settings.records'

/**
 * Shared by the sample pages, the blank form and newly saved pages. Callers spread it first so
 * that their own fields win.
 */
const defaultsOf = ({ id, sitename, logo, commission }: Brand) => ({
  mpk: id,
  company_name: sitename,
  company_logo: logo,
  aff_ba: commission,
  category: 'Home & garden',
  tracking_gap: 30,
  lock_date: LOCK_DAYS,
})

/**
 * The samples vary by position: ids run from 8301 to 8310 and the status repeats every three, so
 * 'spring' is published, 'gifts' a draft, 'bakers' pending and 'weddings' published again.
 */
const pages = records('recruitmentPages', (world): StoredPage[] =>
  ['spring', 'gifts', 'bakers', 'weddings', 'students', 'linen', 'outdoors', 'europe', 'winter', 'sale'].map(
    (url_flag, nth) => ({
      ...defaultsOf(world.get(brands).find(({ id }) => id === popular)!),
      id: 8301 + nth,
      url_flag,
      status: (['PUBLISHED', 'DRAFT', 'PENDING'] as const)[nth % 3],
      program_name: `Partners for ${url_flag}`,
      brief: 'We make boards, bowls and linen that last, and repair what we sell.',
      pics: ['/sandbox/files/banner-home.png'],
      aff_ba_unit: nth === 3 ? 'ORIC' : '%',
      highlights: ['An average order of $96', 'A cookie of 30 days'],
      offers: ['Free samples'],
      ppc: 'Please do not bid on {Company_Name}.',
      email: 'partners@hollinrye.example',
      invitation_link_switch: nth % 2 ? '0' : '1',
    }),
  ),
)

// prettier-ignore
const written = [
  'program_name', 'company_name', 'company_logo', 'brief', 'pics', 'aff_ba', 'aff_ba_unit', 'highlights', 'offers',
  'ppc', 'email', 'invitation_link_switch', 'url_flag', 'status',
]

function own(call: BrandCall) {
  checkScope(call, 'view_recruitment_page')
  return call.world.get(pages).filter(({ mpk, status }) => mpk === call.brand.id && status !== 'DELETED')
}
/**
 * Inherits the scope check, the brand filter and the exclusion of deleted pages from own, so a
 * deleted page can't be read, saved or revived by its id.
 */
const asked = (call: BrandCall) =>
  own(call).find(({ id }) => id === call.input.number('id')) ?? refuse(1, 'This page does not exist')

export default actions({
  'tools/recruitment_basic': brand<typeof getPage>((call) => {
    checkScope(call, 'view_recruitment_page')
    return { ...defaultsOf(call.brand), email: call.me.email }
  }),
  'tools/recruitment_detail': brand<typeof getPage>(asked),
  'tools/recruitment_list': brand<typeof listPages>((call) => ({
    ...page(own(call), call.input),
    currency: currencyOf(call.brand.currency),
  })),

  'tools/recruitment_save': brand((call) => {
    const { world, brand, input } = call
    // A new page never passes through asked, so the scope has to be checked here.
    checkScope(call, 'view_recruitment_page')
    const stored = input.has('id') ? asked(call) : undefined
    // Compares with the pages of all brands, because visitors find a page by its address. The page
    // being saved is left out, or it could not keep its own address; a deleted page frees its
    // address.
    const isTaken = world
      .get(pages)
      .some((one) => one !== stored && one.status !== 'DELETED' && one.url_flag === input.text('url_flag'))
    if (isTaken || !input.text('url_flag')) refuse(1, 'This address is not free')
    // Just the listed fields get through, so a request can't replace id or mpk. Fields that
    // weren't sent stay out as well, which leaves the stored value or the default in place.
    const content = pick(input.fields, written)
    if (stored) Object.assign(stored, content)
    else world.get(pages).unshift({ id: world.newId(), ...defaultsOf(brand), ...content })
  }),

  'tools/recruitment_status': brand((call) => {
    const stored = asked(call)
    // Without a status the stored one is kept, so the invitation switch can be changed alone.
    const status = call.input.text('status', stored.status) as PageStatus
    // A published page needs two requests to go, for instance DRAFT and then DELETED.
    if (status === 'DELETED' && stored.status === 'PUBLISHED') refuse(1, 'Unpublish the page first')
    Object.assign(stored, { status }, pick(call.input.fields, ['invitation_link_switch']))
  }),

  'tools/recruitment_url': open<typeof findPage>(({ world, input }) => {
    const found =
      world
        .get(pages)
        .find(
          ({ status, url_flag, mpk }) =>
            status === 'PUBLISHED' && url_flag === input.text('url_flag') && input.allows('brandid', mpk!),
        ) ?? refuse(1, 'This page does not exist, or is not published')
    // The caller is a visitor, so the currency comes from the brand that owns the page.
    return { ...found, currency: currencyOf(world.get(brands).find(({ id }) => id === found.mpk)!.currency) }
  }),
})

/*
 * Creates, changes, schedules, ends and deletes a brand's creatives, and counts them and their
 * categories. Actions on existing creatives fetch them with `named`, which accepts just the
 * brand's own. Creating and modifying both combine `settings`, for what the kinds have in common,
 * with `fill`, for the content of one kind. Checks run before the stored records are touched, so a
 * refused call leaves them as they were.
 */
import type { ImageDescriptor } from '@/brand/creatives'
import type { countCreatives, listCreativeCategories } from '@/brand/creatives/library/creatives.api'
import {
  actions,
  creatives,
  creativeStatus,
  now,
  refuse,
  relations,
  type BrandCall,
  type Creative,
  type CreativeCoupon,
  type Input,
} from '~sandbox/core'
import { library, maker } from '~sandbox/world/creatives/allowed'

const own = ({ world, brand }: BrandCall) => world.get(creatives).filter((one) => one.brand === brand.id)

/**
 * One unknown id refuses the whole call, and so does an empty list. A caller may therefore rely on
 * at least one result, in the order of the ids.
 */
function named(call: BrandCall, field: string) {
  const all = own(call)
  const ids = call.input.list(field)
  if (!ids.length) refuse(1, 'Choose a creative first')
  return ids.map(
    (id) => all.find((one) => one.id === Number(id)) ?? refuse(1, 'This creative does not exist'),
  )
}

function schedule(input: Input) {
  const [start_time, end_time] = [input.number('start_time'), input.number('end_time')]
  // A missing or zero start is refused, and so is an end equal to the start.
  if (!start_time || start_time >= end_time) refuse(1, 'The end must come after the start')
  return { start_time, end_time, updated_time: now() }
}

function settings({ world, brand, input }: BrandCall) {
  const isPrivate = input.text('privacy') === 'PRIVATE'
  const sites = isPrivate ? input.list('site_ids').map(Number) : []
  // A private creative is refused unless at least one of its sites is a channel with an 'adopt'
  // relation to the brand. A public one drops the sites it was sent.
  const approved = world.get(relations).filter((one) => one.brand === brand.id && one.status === 'adopt')
  if (isPrivate && !approved.some(({ channel }) => sites.includes(channel)))
    refuse(1, 'A private creative needs an approved channel')
  return {
    title: input.text('title'),
    category: input.text('category'),
    link: input.text('link'),
    privacy: isPrivate ? ('PRIVATE' as const) : ('PUBLIC' as const),
    private_site_ids: sites,
    amazon_shop_id: input.number('amazon_shop_id'),
    asin: input.text('asin'),
    ...schedule(input),
  }
}

function coupon(input: Input, before?: CreativeCoupon): CreativeCoupon {
  // The two pictures are stored as flat fields with a number at the end: image1 with url 'a.png'
  // and width 300 becomes image_url_1 'a.png' and width_1 300. A picture without a url yields no
  // fields.
  const pictures = [1, 2].flatMap((nth) => {
    const { url, ...measures } = input.raw<ImageDescriptor | null>(`image${nth}`) ?? {}
    return url
      ? Object.entries({ image_url: url, ...measures }).map(([name, value]) => [`${name}_${nth}`, value])
      : []
  })
  // The order matters: the former coupon comes first, so its pictures remain where no new ones
  // were sent, and the texts from the input then overwrite its own.
  return {
    ...before,
    ...(Object.fromEntries(pictures) as Partial<CreativeCoupon>),
    coupon_code: input.text('coupon_code'),
    description: input.raw<string>('description') ?? '',
    restrictions: input.text('restrictions'),
    keywords: input.text('keywords'),
  }
}

/** Writes the fields of the creative's own kind; what it had of pictures stays unless new ones came. */
function fill(creative: Creative, input: Input, image?: ImageDescriptor) {
  if (creative.type === 'TEXT')
    creative.texts = [{ text: input.text('content') || refuse(1, 'The text is missing') }]
  if (creative.type === 'COUPON') creative.coupons = [coupon(input, creative.coupons[0])]
  if (creative.type === 'IMAGE') {
    // A picture without a url means the former one is kept. A new creative has none to fall back
    // on and is refused.
    const picture = image?.url ? { ...image, image_url: image.url } : creative.images[0]
    creative.images = [
      { ...(picture ?? refuse(1, 'The picture is missing')), alternate: input.text('alternate') },
    ]
  }
  if (creative.type === 'VIDEO' && input.has('url'))
    creative.videos = [
      {
        url: input.text('url'),
        width: input.number('width'),
        height: input.number('height'),
        duration: input.number('duration'),
      },
    ]
  return creative
}

export default actions({
  'creative/common_info': library<typeof countCreatives>((call) => {
    const count = (type: string) => own(call).filter((one) => one.type === type).length
    return { IMAGE: count('IMAGE'), TEXT: count('TEXT'), COUPON: count('COUPON') }
  }),

  'creative/category_list': library<typeof listCreativeCategories>((call) => {
    const { input } = call
    const found = own(call).filter(
      (one) => input.allows('type', one.type) && input.allows('brand_type', one.brand_type),
    )
    return [...new Set(found.map(({ category }) => category))].sort().map((category) => ({ category }))
  }),

  'creative/create': maker((call) => {
    const { world, brand, input } = call
    const types = ['TEXT', 'IMAGE', 'COUPON', 'VIDEO'] as const
    const type =
      types.find((one) => one === input.text('type')) ?? refuse(1, 'This kind of creative is unknown')
    // An IMAGE call makes one creative per picture. The other kinds get a single undefined entry,
    // so the loop below runs once for them.
    const images = type === 'IMAGE' ? (input.raw<ImageDescriptor[]>('images') ?? []) : [undefined]
    if (!images.length || images.length > 20) refuse(1, 'Between 1 and 20 pictures are needed')
    // The creatives are finished before they are stored, so one bad picture keeps the whole group
    // out.
    const made = images.map((image) => {
      const creative: Creative = {
        id: world.newId(),
        brand: brand.id,
        type,
        brand_type: input.text('brand_type') === '2' ? '2' : '1',
        created_time: now(),
        ...settings(call),
        ...{ texts: [], images: [], coupons: [], videos: [] },
      }
      return fill(creative, input, image)
    })
    // A programme's page shows partners only the first few.
    world.get(creatives).unshift(...made)
  }),

  'creative/modify': maker((call) => {
    const creative = named(call, 'id')[0]!
    // Works on a copy and writes it back when nothing was refused. The id, brand, type and
    // creation time are not among the settings and stay.
    Object.assign(creative, fill({ ...creative, ...settings(call) }, call.input, call.input.raw('image')))
  }),

  'creative/batch_modify': library((call) => {
    const times = schedule(call.input)
    // The ids are resolved before the loop starts, so an unknown one stops the call before a date
    // is written.
    for (const creative of named(call, 'cids')) Object.assign(creative, times)
  }),

  'creative/batch_expire': library((call) => {
    for (const creative of named(call, 'cids'))
      if (creativeStatus(creative) === 'Active') creative.end_time = now()
  }),

  'creative/batch_delete': library((call) => {
    const gone = named(call, 'cids')
    // One active creative among the chosen refuses the deletion of the others too.
    if (gone.some((one) => creativeStatus(one) === 'Active'))
      refuse(1, 'An active creative cannot be deleted')
    const all = call.world.get(creatives)
    // Empties and refills the same array, since that array is what the world holds.
    all.splice(0, all.length, ...all.filter((one) => !gone.includes(one)))
  }),
})

/*
 * Shows a partner the broken links on their channels, with filters, sorting, pages and a CSV
 * export. The rows are made up once as records of the world, each kept beside its channel and the
 * day it was seen. Those two serve ownership and filtering, and only the inner row reaches the
 * answer and the file.
 */
import { orderBy, uniqBy } from 'es-toolkit'
import type { listBrokenLinks, listBrokenOptions } from '@/partner/links/broken/broken.api'
import {
  actions,
  brands,
  channels,
  csvFile,
  day,
  page,
  partner,
  records,
  startExport,
  type PartnerCall,
} from '~sandbox/core'

/**
 * Handed out in turn, so the ninth row starts again with 5.
 */
const reasons = [5, 4, 1, 6, 3, 13, 7, 2]

/** Ida's, over 30 days. */
const broken = records('broken-links', (world, random) => {
  // Every row belongs to a channel of this one user, so other partners get an empty list.
  const own = world.get(channels).filter(({ uid, status }) => uid === 18224 && status === 1)
  const some = world.get(brands).slice(0, 12)
  return Array.from({ length: 45 }, (_, nth) => {
    const [channel, brand] = [random.pick(own), random.pick(some)]
    // The exponent crowds the rows into the low numbers: nth 0 gives 1, nth 22 gives 6 and nth 44
    // gives 30. Half of the rows thus have a brokenDay of 6 or less.
    const brokenDay = 1 + Math.floor(29 * (nth / 44) ** 2.5)
    // brokenDay counts from 1 and day() is given one less. clickTotal stays between 1 and 120; nth
    // 4 gives 148 % 120 + 1 = 29. The third row has no url, so the list also contains that case.
    return {
      channel,
      seen: day(brokenDay - 1),
      row: {
        site_name: channel.title,
        medium_id: `QX${String(channel.id).padStart(8, '0')}`,
        brand_name: brand.sitename,
        brand_id: brand.id,
        url: nth === 2 ? '' : `${brand.site_url}/offers/${random.whole(1000, 9999)}`,
        brokenDay,
        clickTotal: 1 + ((nth * 37) % 120),
        reason: reasons[nth % reasons.length]!,
      },
    }
  })
})

const ownBroken = ({ world, partner }: PartnerCall) =>
  world.get(broken).filter(({ channel }) => channel.uid === partner.uid)

function filtered(call: PartnerCall) {
  const { input } = call
  // An empty end_date falls back to the row's own day, which passes, so the span stays open at
  // that end. A missing click_nums_max likewise sets no upper limit.
  return ownBroken(call).filter(
    ({ channel, seen, row }) =>
      seen >= input.text('start_date') &&
      seen <= (input.text('end_date') || seen) &&
      input.allows('site_ids', channel.id) &&
      input.allows('brand_id', row.brand_id) &&
      input.allows('reason', row.reason) &&
      row.clickTotal >= input.number('click_nums_min') &&
      row.clickTotal <= input.number('click_nums_max', Infinity) &&
      input.finds('url', row.url),
  )
}

export default actions({
  'link/broken_link_option': partner<typeof listBrokenOptions>((call) =>
    uniqBy(
      ownBroken(call).map(({ channel, row }) =>
        call.input.text('type') === 'channel'
          ? { id: channel.id, name: channel.title }
          : { id: row.brand_id, name: row.brand_name },
      ),
      ({ id }) => id,
    ),
  ),

  'link/broken_link': partner<typeof listBrokenLinks>((call) => {
    const { input } = call
    // An excel value of 2 takes all of the partner's rows and ignores the filters; otherwise they
    // apply. Any sortField but click_total sorts by brokenDay, and any sortType but DESC sorts
    // upwards.
    const rows = orderBy(
      (input.number('excel') === 2 ? ownBroken(call) : filtered(call)).map(({ row }) => row),
      [input.text('sortField') === 'click_total' ? 'clickTotal' : 'brokenDay'],
      [input.text('sortType') === 'DESC' ? 'desc' : 'asc'],
    )
    // The file gets every sorted row, since paging comes afterwards, and the request is still
    // answered with its page.
    if (input.has('excel')) startExport(call, 'Broken links', csvFile('broken-links.csv', rows))
    return page(rows, input)
  }),
})

/*
 * Keeps the rates that a brand sets for single publishers under one of its commission rules. The
 * listing and saving actions first find the rule through ruleAsked, then work on the shared
 * `rates` records, which start out empty. Saving keeps one row per rule and publisher, so a second
 * save changes the first row.
 */
import dayjs from 'dayjs'
import type { PrivatePublisherRate, listRates } from '@/brand/commission/rates/rates.api'
import { rateFault } from '@/shared/commission/rule'
import { actions, brand, page, records, refuse } from '~sandbox/core'
import { forRules, membersOf, ruleAsked } from '~sandbox/world/commission/rules'
import { channelCode } from '~sandbox/world/reports/pricing'

const rates = records('private-rates', (): (PrivatePublisherRate & { brand: number; rule: number })[] => [])

export default actions({
  'commissionRule/affiliateRules': brand<typeof listRates>(
    forRules((call) => {
      const { id } = ruleAsked(call, 'n_id')
      return page(
        call.world.get(rates).filter(({ rule }) => rule === id),
        call.input,
      )
    }),
  ),

  'commissionRule/createAffiliateRule': brand(
    forRules((call) => {
      const { world, input } = call
      const rule = ruleAsked(call, 'n_id').id
      const medium_id = input.text('medium_id')
      const member =
        membersOf(call).find(({ channel }) => channelCode(channel.id) === medium_id) ??
        refuse(1, 'Choose one of your publishers')
      // A brand without a floor gets 0. With a floor of 5, the message names 5 and 100 as the
      // limits.
      const [aff_ba, floor = 0] = [input.text('per_sale_amount'), call.brand.floor]
      if (rateFault(aff_ba, '%', floor)) refuse(1, `The rate must lie between ${floor} and 100`)
      const all = world.get(rates)
      const fields = { aff_ba, aff_ba_unit: '%', updated_time: dayjs().format('YYYY-MM-DD HH:mm:ss') }
      // A former row is changed in place and keeps its id and position; a new one goes to the
      // front of the list.
      const former = all.find((one) => one.rule === rule && one.medium_id === medium_id)
      if (former) Object.assign(former, fields)
      else
        all.unshift({
          id: world.newId(),
          brand: call.brand.id,
          rule,
          medium_id,
          name: member.channel.title,
          ...fields,
        })
    }),
  ),

  'commissionRule/deleteAffiliateRule': brand(
    forRules(({ world, brand, input }) => {
      const all = world.get(rates)
      // The records hold the rates of different brands, so the id alone is not enough to pick a
      // row.
      const place = all.findIndex((one) => one.id === input.number('id') && one.brand === brand.id)
      // This must come before the splice: a place of -1 would remove the last row.
      if (place < 0) refuse(1, 'This rate does not exist')
      all.splice(place, 1)
    }),
  ),
})

/*
 * Decides whether a brand may use the ads console, signs its users in there with one-time tokens
 * and reports how the brand's clicks and sales moved. A token is stored with the user's name when
 * issued and removed when the login page is opened. The charts and the written diagnosis both come
 * from spillover(), so they agree for the same request. It accepts just the brand and category
 * pairs that makesOf() offers.
 */
import { randomUUID } from 'node:crypto'
import { mapValues, mean, uniq } from 'es-toolkit'
import type * as api from '@/brand/amazon/ads/console/console.api'
import {
  type BrandCall,
  actions,
  brand,
  checkScope,
  clicksOf,
  day,
  open,
  ordersOf,
  productsOf,
  records,
  refuse,
  sum,
  toCents,
} from '~sandbox/core'

/** Tokens that haven't been used, each with the name of its user. */
const tokens = records('ads-console-tokens', () => new Map<string, string>())

/**
 * A missing right is left to checkScope(), while a brand of the wrong sort or a new one gets
 * false. Callers choose what false means: a switch turned off, an empty list or a refusal.
 */
function isOffered(call: BrandCall) {
  checkScope(call, 'view_amazon_advertisement_menu')
  return call.brand.special_type === 'AMAZON' && !call.brand.isNew
}

/** The workshop's own make has too few shoppers for Amazon to report any category. */
function makesOf(call: BrandCall): api.BrandCategories {
  const products = isOffered(call) ? productsOf(call.world, { brand: call.brand.id }) : []
  // A make with another name than the site's is still listed, but with no categories, so
  // spillover() refuses whatever category is asked of it.
  return uniq(products.map(({ brand_name }) => brand_name)).map((brand_name) => ({
    brand_name,
    categories:
      brand_name === call.brand.sitename ? uniq(products.map(({ category_name }) => category_name)) : [],
  }))
}

/** The last four weeks beside the four before, from the brand's clicks and the category's sales. */
function spillover(call: BrandCall) {
  const category = call.input.text('category_node_name')
  const make = makesOf(call).find(({ brand_name }) => brand_name === call.input.text('brand_name'))
  // Also catches a brand without the console, for which makesOf() returns an empty list.
  if (!make?.categories?.includes(category)) refuse(1, 'Your brand has no such category')

  // Eight weeks, oldest first: the first runs from 56 to 50 days back and the last from 7 days
  // back to yesterday. Today is left out because it isn't over.
  const weeks = Array.from({ length: 8 }, (_, nth) => {
    const asked = { brand: call.brand.id, from: day(56 - nth * 7), to: day(50 - nth * 7) }
    const clicks = sum(clicksOf(call.world, asked), 'clicks')
    const sold = ordersOf(call.world, asked)
      .flatMap(({ lines }) => lines)
      .filter(({ category_name }) => category_name === category)
    // Counts order lines, not pieces sold. A week with 30 clicks and 3 lines gives 54 viewers, 16
    // searches and a conversion of 3 / 54, about 0.056. In a week without either, the divisor 1
    // makes the rate 0 instead of NaN.
    const viewers = clicks + sold.length * 8
    return {
      week: asked.from,
      brandedSearchesOnly: Math.round(clicks / 3) + sold.length * 2,
      viewedDetailPageOnly: viewers,
      customerConversionRate: sold.length / (viewers || 1),
      awarenessIndex: sum(sold, 'amount'),
    }
  })
  // The zeros are never read; the object just names the figures to turn from weekly records into
  // one series each.
  return mapValues(
    { brandedSearchesOnly: 0, viewedDetailPageOnly: 0, customerConversionRate: 0, awarenessIndex: 0 },
    (_, key) => {
      const points = weeks.map((one) => ({ week: one.week, value: one[key] }))
      // Relies on the weeks being oldest first.
      const [previous, current] = [points.slice(0, 4), points.slice(4)]
      // Means of 20 before and 25 now give a rate of 25. A mean of 0 before gives null, since no
      // percentage can be taken of it.
      const [before = 0, now = 0] = [previous, current].map((some) => mean(some.map(({ value }) => value)))
      return {
        current,
        previous,
        current_avg: now,
        up_down_rate: before ? toCents((100 * (now - before)) / before) : null,
      }
    },
  )
}

/**
 * The word carries the sign, so the number is shown without it: -12.5 reads "fell by **12.5%**".
 * Null counts as 0.
 */
const change = (rate: number | null) =>
  `${Number(rate) < 0 ? 'fell' : 'rose'} by **${Math.abs(Number(rate))}%**`

export default actions({
  'user/amazon_advertisement_switch': brand<typeof api.fetchAdsSwitch>((call) => ({
    amazon_advertisement: isOffered(call) ? '1' : '0',
  })),

  'user/kestrom_token': brand<typeof api.fetchConsoleToken>((call) => {
    if (!isOffered(call)) refuse(1, 'The ads console is not open to your brand')
    const token = randomUUID()
    // The login page has only the token to go by, so the user's name is stored with it here.
    call.world.get(tokens).set(token, call.me.uname)
    return { token }
  }),

  'api-console/login-qx-login.html': open(({ world, input }) => {
    // The name must be read before the token is deleted. Deleting it on first use makes a second
    // visit look the same as an unknown token.
    const user = world.get(tokens).get(input.text('token'))
    world.get(tokens).delete(input.text('token'))
    const words = user ? `Signed in as ${user}` : 'This token is unknown or used up'
    return new Response(
      `<!doctype html><title>Ads console</title><h1>Stand-in for the ads console</h1><p>${words}`,
      { headers: { 'content-type': 'text/html' } },
    )
  }),

  'performance/brand_metrics_categories': brand<api.BrandCategories>(makesOf),
  'performance/brand_metrics_charts': brand<typeof api.fetchSpillover>(spillover),

  'performance/brand_metrics_diagnosis': brand<typeof api.fetchDiagnosis>((call) => {
    // Runs the same calculation as the charts, with the same refusal for an unknown category.
    const { brandedSearchesOnly: searches, customerConversionRate: conversion } = spillover(call)
    return {
      en: `### The last four weeks
- Searches for your brand ${change(searches.up_down_rate)}.
- The conversion rate ${change(conversion.up_down_rate)}.

### What to do
1. ${Number(conversion.up_down_rate) < 0 ? 'Look over prices and pictures of your product pages.' : 'Raise the bids on your own brand name.'}
2. Read [the guide to branded search](https://help.example/branded_search_guide).

> Shoppers also searched for <script>alert(1)</script> and [free gift](javascript:alert(1)).`,
      zh: `### 近四周\n- 品牌搜索量变化 **${searches.up_down_rate}%**。\n- 转化率变化 **${conversion.up_down_rate}%**。`,
    }
  }),
})

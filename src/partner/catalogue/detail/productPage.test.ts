/*
 * Checks which page `productPage` picks for each kind of shop and where the brand's id travels.
 */
import { expect, it } from 'vitest'
import { productPage } from './productPage'

const brand = (more: object) =>
  ({ m_id: 7, amazon_country_code: 'UK', ...more }) as Parameters<typeof productPage>[0]

// The first two cases set two marks at once to hold the order: TikTok before Walmart, Walmart
// before Amazon.
it.each([
  ['a TikTok shop', { is_tiktok: true, special_type: 'walmart' }, 'products_list', undefined],
  ['a Walmart seller', { special_type: 'walmart', is_amazon: true }, 'walmart_offers', '7'],
  ['an Amazon seller', { is_amazon: true }, 'amazon_offers', '7'],
  ['an Amazon seller with a shop', { is_amazon: true, amazon_jump_dtc: '1' }, 'products_list', '7'],
  ['any other shop', {}, 'products_list', '7'],
])('the products of %s', (_, more, name, text) => {
  const page = productPage(brand(more)) as {
    name: string
    params?: { text: string }
    state?: { carried: { text: string } }
  }
  // The id is in the params or the carried state; for TikTok it is in neither.
  expect([page.name, page.params?.text ?? page.state?.carried.text]).toEqual([name, text])
})

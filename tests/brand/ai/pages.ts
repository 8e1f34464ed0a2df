/*
 * Gives each brand AI page the inputs it is opened with: users, route params or a query, with an
 * empty object setting none.
 */
import type { Samples } from '../../support/samples'

export const brand: Samples = {
  ai_growth: [{}, { user: 'lou' }],
  ai_transaction_analysis: [{}, { user: 'priya' }],
  ai_geo_analysis: [{}, { user: 'ansel' }],
  ai_publisher_insight: [{}, { user: 'lou' }],
  ai_publisher_insight_articles: { query: { media: 'The Slow Kitchen' } },
  search_detail: { params: { id: 'blog-generator' } },
  ai_product_analysis: [{}, { user: 'priya' }],
}

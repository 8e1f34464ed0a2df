import dayjs from 'dayjs'
import { platformName } from '@/core/hosts'
import type { Id } from '@/core/session/records'
import type { Sheet } from '@/shared/reports/saveSheet'
import { availabilityText } from '../options'
import type { SentProduct } from '../records'

const cellsOf = (product: Partial<SentProduct>): Record<string, Id | undefined> => ({
  Name: product.name,
  Description: product.description,
  Url: product.url,
  Image: product.image,
  'SKU/ASIN': product.sku,
  Category: product.category_name,
  Price: product.price,
  'Old Price': product.old_price,
  Currency: product.currency,
  Brand: product.brand_name,
  Availability: product.availability && availabilityText(product.availability),
  Custom1: product.custom1,
  Custom2: product.custom2,
  Custom3: product.custom3,
})

export const productSheet = (products: SentProduct[]): Sheet => ({
  name: `${platformName()}_Datafeed_${dayjs().format('YYYYMMDD')}.xlsx`,
  rows: [
    Object.keys(cellsOf({})),
    ...products.map((one) => Object.values(cellsOf(one)).map((cell) => cell ?? null)),
  ],
})

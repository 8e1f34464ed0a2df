import { ApiClient } from '@/core/api'
import type { AmazonCategory } from '@/shared/selectors/AmazonCategoryList.vue'

/** The categories of one marketplace. */
export const listAmazonCategories = (country_code: string, product_list_type?: string) =>
  ApiClient.get<AmazonCategory[]>('/a/amazon_datafeed/product_category', {
    params: { country_code, product_list_type },
  })

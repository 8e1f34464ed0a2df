/*
 * Fetches the category list; the list and each title may be absent.
 */
import { ApiClient } from '@/core/api'

export const listCategories = () =>
  ApiClient.get<{ type_list?: { en_title?: string }[] }>('/api_admin.php?a=maketool/categories')

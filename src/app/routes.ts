import type { RouteRecordRaw } from 'vue-router'
import { linkedPage } from '@/core/links'

/** Links that name a page instead of its address; the page takes their place. */
export const routes: RouteRecordRaw[] = [
  {
    path: 'link_transfer',
    name: 'link_transfer',
    redirect: ({ query }) => linkedPage(query) ?? { name: 'page404' },
  },
]

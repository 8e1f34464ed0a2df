import type { LocationQuery } from 'vue-router'
import { RUNNING_MODE } from '@/core/runMode'

/** Ties the identity that the address brought along to an account that is there already; nothing without one. */
export const connectPage = (query: LocationQuery) =>
  query.third_type
    ? { name: 'connect' as const, query: RUNNING_MODE === 'brand' ? { ...query, type: '1' } : query }
    : undefined

import { flagOf } from '@/shared/look/flags'

/** Amazon's marketplaces, in the order in which people see them. */
export const marketplaces = ['US', 'MX', 'CA', 'DE', 'UK', 'ES', 'FR', 'IT', 'NL'].map((code) => ({
  code,
  flag: flagOf(code)!,
}))

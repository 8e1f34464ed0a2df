import { ADJUST_DOCUMENTS } from '@/core/settings'
import type { Provider } from './wizard.api'

/** Who attributes an app's installs and orders, with the paths of its two documents. */
export const providers: Record<Provider, { name: string; integration: string; sdk: string }> = {
  appsflyer: {
    name: 'Appsflyer',
    integration: '/doc/Quillanderix X AppsFlyer Integration.pdf',
    sdk: '/doc/Appsflyer%20SDK%20Integration%20Guide.pdf',
  },
  branch: {
    name: 'Branch',
    integration: '/doc/Branch X Quillanderix Integration.html',
    sdk: '/doc/Branch SDK Integration Guide.pdf',
  },
  adjust: { name: 'Adjust', ...ADJUST_DOCUMENTS },
}

import { t } from '../texts'
import type { Setup } from './roads'

type App = Pick<Setup, 'appInfo' | 'fromType' | 'costType'>

const APPSFLYER_PARAMETERS = ['pid', 'af_dp', 'af_force_deeplink', 'is_retargeting']

export const needsEventToken = ({ fromType, costType }: App) => fromType === 'adjust' && costType === 'cps'

/** The first thing that is wrong with an app's details. */
export function appProblem(app: App) {
  const { id, link, event_token } = app.appInfo
  if (!id.trim()) return t('SETUP_APP_NO_ID')
  if (!/^\s*https?:\/\//i.test(link) || !link.includes('https://') || !URL.canParse(link))
    return t('SETUP_APP_BAD_LINK')
  const { searchParams } = new URL(link)
  if (app.fromType === 'appsflyer' && !APPSFLYER_PARAMETERS.every((name) => searchParams.has(name)))
    return t('SETUP_APP_NO_PARAMETERS', [APPSFLYER_PARAMETERS.join(',')])
  if (needsEventToken(app) && !/^[A-Za-z\d]{6}$/.test(event_token)) return t('SETUP_APP_BAD_TOKEN')
}

/** What the requests about an app say of it; what is empty is left out. */
export const appFields = ({ appInfo, fromType }: App) => ({
  from_type: fromType,
  jump_url: appInfo.link || undefined,
  event_token: appInfo.event_token.trim() || undefined,
})

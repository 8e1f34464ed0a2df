import type { Setup } from './roads'

type App = Pick<Setup, 'appInfo' | 'fromType' | 'costType'>

const APPSFLYER_PARAMETERS = ['pid', 'af_dp', 'af_force_deeplink', 'is_retargeting']

export const needsEventToken = ({ fromType, costType }: App) => fromType === 'adjust' && costType === 'cps'

/** The first thing that is wrong with an app's details. */
export function appProblem(app: App) {
  const { id, link, event_token } = app.appInfo
  if (!id.trim()) return 'Please enter App ID'
  if (!/^\s*https?:\/\//i.test(link) || !link.includes('https://') || !URL.canParse(link))
    return 'Please enter a correct link, needs include https://'
  const { searchParams } = new URL(link)
  if (app.fromType === 'appsflyer' && !APPSFLYER_PARAMETERS.every((name) => searchParams.has(name)))
    return `Click attribution link must require ${APPSFLYER_PARAMETERS.join(',')}`
  if (needsEventToken(app) && !/^[A-Za-z\d]{6}$/.test(event_token))
    return 'Please enter a 6-digit token containing letters or numbers'
}

/** What the requests about an app say of it; what is empty is left out. */
export const appFields = ({ appInfo, fromType }: App) => ({
  from_type: fromType,
  jump_url: appInfo.link || undefined,
  event_token: appInfo.event_token.trim() || undefined,
})

import { type TestResult, TestStatus } from './testResult'
import type { AmazonAdsProfile, AppInfo, CostType, Provider } from './wizard.api'

const tested = ['platform', 'documents', 'test', 'done'] as const
/** The wizard ends with the documents: the store's own app does the rest. */
const byStoreApp = ['platform', 'documents'] as const

/** The steps of each platform, in their order. */
const roads = {
  amazon: ['platform', 'authorise', 'profile', 'done'],
  walmart: ['platform', 'walmart'],
  aliexpress: ['platform', 'aliexpress', 'done'],
  shopify: byStoreApp,
  shopline: byStoreApp,
  shoplazza: tested,
  woo_commerce: tested,
  ueeshop: tested,
  api: tested,
  publicdoc: tested,
  app: ['platform', 'cost', 'provider', 'app', 'test', 'done'],
} as const

export type Platform = keyof typeof roads
export type Step = (typeof roads)[Platform][number]

export interface Setup {
  platform?: Platform
  step: Step
  /** The brand's first set-up decided the platform: there is no way back to the choice. */
  isDirect: boolean
  costType: CostType
  fromType: Provider
  appInfo: AppInfo
  shop: { shop_id: string; shop_url_id: string }
  /** Amazon's authorisation, once it is given. */
  amazon?: { state?: string; profiles: AmazonAdsProfile[]; isResumed?: boolean }
  profile?: AmazonAdsProfile
  test: TestResult
}

const isReady: Partial<Record<Step, (setup: Setup) => unknown>> = {
  authorise: ({ amazon }) => amazon?.profiles.length,
  profile: ({ profile }) => profile,
  aliexpress: ({ shop }) => shop.shop_id && shop.shop_url_id,
  test: ({ test }) => test.status === TestStatus.complete,
}

const roadOf = ({ platform }: Setup): readonly Step[] => (platform ? roads[platform] : [])
const neighbour = (setup: Setup, by: number) => roadOf(setup)[roadOf(setup).indexOf(setup.step) + by]

export const stepAfter = (setup: Setup) => neighbour(setup, 1)
export const stepBefore = (setup: Setup) =>
  setup.isDirect && setup.step !== 'done' ? undefined : neighbour(setup, -1)

export function canGoOn(setup: Setup) {
  if (setup.step === 'done') return true
  const ready = isReady[setup.step]
  return Boolean(stepAfter(setup) && (!ready || ready(setup)))
}

/** Marketplaces report their orders by themselves; all others prove it with a test. */
export const needsTest = (setup: Setup) => roadOf(setup).includes('test')

export const canChoose = ({ type }: AmazonAdsProfile) => type !== 'agency'

/** A brand sells on one marketplace or has shops of its own; its first set-up says which. */
export const marketplaceOf = (kind?: string) => (kind === 'amazon' || kind === 'walmart' ? kind : undefined)

/** The labels of the step bar, and which of them is reached, counted from 1. */
export function barOf({ platform, step }: Setup) {
  const isApp = platform === 'app'
  const all = [
    ['MODAL_ACCOUNT_DETAIL_SETTING_KEY1_2', true, ['platform']],
    ['MODAL_ACCOUNT_DETAIL_SETTING_KEY1_1', isApp, ['cost']],
    ['MODAL_ACCOUNT_DETAIL_SETTING_KEY71', true, ['provider', 'authorise', 'profile']],
    [
      'MODAL_ACCOUNT_DETAIL_SETTING_KEY50',
      platform !== 'amazon',
      ['documents', 'walmart', 'aliexpress', 'app'],
    ],
    ['MODAL_ACCOUNT_DETAIL_SETTING_KEY51', platform !== 'amazon' && !isApp, ['test']],
    ['MODAL_ACCOUNT_DETAIL_SETTING_KEY60', isApp, ['test']],
    ['MODAL_ACCOUNT_DETAIL_SETTING_KEY52', true, ['done']],
  ] as const
  const shown = all.filter(([, isShown]) => isShown)
  return {
    labels: shown.map(([label]) => label),
    reached: shown.findIndex(([, , steps]) => steps.some((one) => one === step)) + 1,
  }
}

import { defineStore } from 'pinia'
import { native } from '../native'
import { cookieNames, cookies, forgetPageCookies, local, session } from '../storage'
import { commonConfigGetters } from './commonConfig'
import {
  type BrandMerchant,
  type BrandUserInfo,
  type CommonConfig,
  type CurrencyRecord,
  type DownloadJob,
  type Id,
  type UserPermission,
  sameId,
} from './records'
import { DEFAULT_GMT, zoneOfGmt } from './timezone'

/** A brand of the business group. */
export interface SwitchBrand {
  id: Id
  m_id: Id
  sitename: string
  /** 1 while the programme runs. */
  program_status?: number
  /** 2 once the shop is known to be the user's own. */
  status?: number
  direct_brand_type?: string
}

export interface DownloadInfo {
  has_next: boolean
  has_not_read: boolean
  messages: DownloadJob[]
}

/** A creative picked for a campaign. */
export interface Creative {
  cid: Id
  [more: string]: unknown
}

/** An invitation that any screen may ask for. */
const noInvitation = () => ({
  showInvite: false,
  showAffiliate: false,
  uid: undefined as Id | undefined,
  /** One person, or several joined by ","; `mediumIds` alike. */
  uids: undefined as Id | undefined,
  mediumIds: undefined as Id | undefined,
  inviteUserId: undefined as Id | undefined,
  inviteUserName: '',
  source: '' as '' | 'publisher' | 'influencer',
  isCollaboration: false,
  show_affiliate_program: true,
  affiliate_program_channels: undefined as unknown,
  influencerBatch: false,
  invitePreview: undefined as unknown,
})
export type Invitation = ReturnType<typeof noInvitation>

/** A payment that any screen may ask for. */
export interface PayInfo {
  type: 'pay' | 'refill'
  amount: number | string
  /** The bill's `payment_id`, only to be shown. */
  pid?: Id
  pre_payment_id?: Id
  data: { payment_type: string; [more: string]: unknown }
}

const amazonOnboarding = () => ({
  showGuide: false,
  step: 0,
  logo: false,
  site_desc: false,
  program_agreement: false,
  support_region: false,
  keyword_and_category: false,
  contact_info: false,
  timezone: false,
  currency: false,
  default_commission: false,
  setup: false,
  auto_approve: false,
  product_filter: false,
  billing_address: false,
  contact_address: false,
})

/** Everything that belongs to one account and brand, and goes with them. */
const brandState = () => ({
  userPermission: { permissions: '', isMainUser: false, program_level: 0 } as UserPermission,
  accountDetails: { merchant: {}, user: {} } as BrandUserInfo,
  chatMediumId: undefined as Id | undefined,
  chatUserId: undefined as Id | undefined,
  campaignTexts: [] as Creative[],
  campaignImages: [] as Creative[],
  campaignVideos: [] as Creative[],
  influ: noInvitation(),
  bonusInfo: undefined as Record<string, unknown> | undefined,
  payInfo: undefined as PayInfo | false | undefined,
  waitModal: false,
  shopifyAuthInfo: { url: undefined as string | undefined, list: [2] },
  showNotice: false,
  noticeCount: 0,
  /** No number until the first count has come. */
  msgCount: NaN,
  downloadInfo: { has_next: false, has_not_read: false, messages: [] } as DownloadInfo,
  showDownload: false,
  partnerDrawer: undefined as { uid: Id; [more: string]: unknown } | undefined,
  amazonOnboardData: amazonOnboarding(),
  testedInsideScript: false,
  fromKestromFirst: false,
})

const noCurrency: CurrencyRecord = { id: 0, simple_name: '', sign: '' }

const creativeLists = { 1: 'campaignTexts', 2: 'campaignImages', 3: 'campaignVideos' } as const

/** The token that a page starts with. */
export const storedBrandToken = () => cookies.read(cookieNames.brandToken) || local.read('auth_token') || ''

/** Each tab keeps its own brand, for as long as the same user is signed in; a new tab begins with the cookie's. */
function storedBrandId(): Id {
  const isOwn = session.read('Bg-Target-Brand-Token') === storedBrandToken()
  return (isOwn && session.read('Bg-Target-Brand-Id')) || cookies.read(cookieNames.brandId)
}

export const useBrandStore = defineStore('brand', {
  state: () => ({
    token: storedBrandToken(),
    brandId: storedBrandId(),
    merchants: [] as SwitchBrand[],
    commonConfig: {} as CommonConfig,
    guide: undefined as Id | undefined,
    loading: false,
    /** Narrow windows start with pictures only. */
    sideMenuPinned: globalThis.innerWidth > 1200,
    ...brandState(),
  }),
  getters: {
    ...commonConfigGetters,
    isAmz: ({ accountDetails }) => accountDetails.merchant.special_type === 'AMAZON',
    currentCurrency: ({ accountDetails }) => accountDetails.merchant.currency ?? noCurrency,
    timezone({ accountDetails }) {
      const gmt = accountDetails.merchant.timezone || DEFAULT_GMT
      return { gmt, name: zoneOfGmt(gmt) }
    },
  },
  actions: {
    setToken(token: string) {
      this.token = token
      cookies.write(cookieNames.brandToken, token, 1)
      native.persistAuthToken(token)
      local.write('auth_token', token)
    },
    /** Signing out takes the page's other cookies along; making room for a new session doesn't. */
    clearToken({ keepsOnDevice = false, keepsOtherCookies = false, isExpired = false } = {}) {
      // Whoever is signed out by time finds again what was half-written.
      if (this.token && !isExpired) session.remove('chat_unsent_brand')
      Object.assign(this, brandState(), { token: '', merchants: [], guide: undefined })
      if (!keepsOnDevice) native.clearPersistedAuthToken()
      local.remove('auth_token')
      local.remove('editLetterInf')
      this.clearBrandId()
      cookies.remove(cookieNames.brandToken)
      if (!keepsOtherCookies) forgetPageCookies()
    },
    /** What the former brand left open or picked goes with it. */
    setBrandId(id: Id) {
      if (this.brandId && !sameId(id, this.brandId)) Object.assign(this, brandState())
      this.brandId = id
      session.write('Bg-Target-Brand-Id', String(id))
      session.write('Bg-Target-Brand-Token', this.token)
      this.offerBrand()
    },
    /** A tab that a link opens begins with this one's brand, unless somebody else has signed in meanwhile. */
    offerBrand() {
      if (this.brandId && this.token === storedBrandToken())
        cookies.write(cookieNames.brandId, String(this.brandId), 3650)
    },
    clearBrandId() {
      this.brandId = ''
      session.remove('Bg-Target-Brand-Id')
      session.remove('Bg-Target-Brand-Token')
      cookies.remove(cookieNames.brandId)
    },
    /** Lays what a settings page just saved over the account. */
    updateAccountDetails(
      changes: Partial<Omit<BrandUserInfo, 'merchant'>> & { merchant?: Partial<BrandMerchant> },
    ) {
      const { merchant, billing_info, norm, support_regions } = changes
      const now = this.accountDetails
      this.accountDetails = {
        ...now,
        merchant: { ...now.merchant, ...merchant } as BrandMerchant,
        billing_info: billing_info ? { ...now.billing_info, ...billing_info } : now.billing_info,
        norm: norm ?? now.norm,
        support_regions: support_regions ?? now.support_regions,
      }
    },
    removeCampaignCreatives({ type, cid }: { type: number; cid: Id }) {
      const list = creativeLists[type as 1 | 2 | 3]
      if (list) this[list] = this[list].filter((creative) => creative.cid !== cid)
    },
    resetCampaignCreatives() {
      Object.assign(this, { campaignTexts: [], campaignImages: [], campaignVideos: [] })
    },
    setGuide(step: Id) {
      this.guide = step
      local.write('guide-step', String(step))
    },
    setInflu(request: Partial<Invitation>) {
      Object.assign(this.influ, request)
    },
    resetInflu() {
      this.influ = { ...noInvitation(), show_affiliate_program: this.influ.show_affiliate_program }
    },
    setShopifyAuthInfo(info: Partial<{ url: string; list: number[] }>) {
      Object.assign(this.shopifyAuthInfo, info)
    },
    setDownloadInfo(info: Partial<DownloadInfo>) {
      Object.assign(this.downloadInfo, info)
    },
    setAmazonOnboardData(data: Partial<ReturnType<typeof amazonOnboarding>>) {
      Object.assign(this.amazonOnboardData, data)
    },
  },
})

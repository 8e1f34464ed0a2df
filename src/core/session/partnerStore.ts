import { defineStore } from 'pinia'
import { removePartnerAuthCookie } from '../hosts'
import { native } from '../native'
import { cookieNames, cookies, session } from '../storage'
import { commonConfigGetters } from './commonConfig'
import type { CommonConfig, DownloadJob, Id, PartnerUserInfo } from './records'

/** Everything that belongs to one account, and goes with it. */
const accountState = () => ({
  accountDetails: {} as PartnerUserInfo,
  /** The code last entered, until the operation that asked for it is answered. */
  tfaCode: '',
  /** True once the account has an approved channel; unknown until the frame has asked. */
  hasApprovedChannel: undefined as boolean | undefined,
  /** Counts beside the menu's entries. */
  circleNum: {} as { brands?: number; campaign?: number },
  downloadInfo: {
    /** No number until the first count has come. */
    chat_unread: NaN as Id,
    has_next: false,
    has_not_read: false,
    messages: [] as DownloadJob[],
    notice_unread_count: 0,
    /** Payments that failed and need the partner. */
    abnormal_payment_count: 0,
    abnormal_payment_id: 0 as Id,
  },
  showDownload: false,
  showNotice: false,
  /** Brand lists that an action elsewhere has changed, to be loaded again when shown. */
  isKeepAliveOfAction: {
    news: false,
    mine: false,
    applied: false,
    followed: false,
    declined: false,
    suspended: false,
    all: false,
    amazon: false,
    walmart: false,
  },
  brandsSearchDisabled: true,
})

/** The token that a page starts with. */
export const storedPartnerToken = () => cookies.read(cookieNames.partnerToken)

export const usePartnerStore = defineStore('partner', {
  state: () => ({
    token: storedPartnerToken(),
    commonConfig: {} as CommonConfig,
    ...accountState(),
  }),
  getters: commonConfigGetters,
  actions: {
    setToken(token: string) {
      this.token = token
      cookies.write(cookieNames.partnerToken, token, 1)
      native.persistPartnerAuthToken(token)
    },
    /** Whoever is signed out by time finds again what was half-written. */
    clearToken({ keepsOnDevice = false, isExpired = false } = {}) {
      if (this.token && !isExpired) session.remove('chat_unsent_partner')
      Object.assign(this, accountState(), { token: '' })
      removePartnerAuthCookie()
      if (!keepsOnDevice) native.clearPersistedPartnerAuthToken()
    },
    setDownloadInfo(info: Partial<ReturnType<typeof accountState>['downloadInfo']>) {
      Object.assign(this.downloadInfo, info)
    },
    setIsKeepAliveOfAction(changed: Partial<ReturnType<typeof accountState>['isKeepAliveOfAction']>) {
      Object.assign(this.isKeepAliveOfAction, changed)
    },
  },
})

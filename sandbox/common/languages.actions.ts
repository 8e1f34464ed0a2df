/*
 * Serves the texts of one language from packs held here, to callers signed in or not. The packs
 * differ in their keys, so whoever reads one must cope with a missing text.
 */
import { actions, open } from '~sandbox/core'

/** A few texts of each pack, so that one sees packs at work; the real ones leave their gaps like these. */
const packs: Record<string, Record<string, string>> = {
  en: {
    APPLIED_CARD_COPYWRITING: 'Channels pending: {0}',
    MIX_ACTION_BAR_CHECK2: '{0} selected',
    MIX_ACTION_BAR_CHECK4: '{0} selected',
    PARTNER_PUBLISHER_KEY26: '{0}: separate channels',
    PARTNER_PUBLISHER_KEY27: '{0}: one account for all channels',
    TRANS_SELECT: 'Selected',
    SYSTEM_UPDATED_REFRESHING: 'The system was updated. Loading the new version.',
    TOKEN_INVALID: 'Your sign-in has expired',
  },
  zh: {
    SYSTEM_UPDATED_REFRESHING: '系统已更新，正在加载新版本。',
    TOKEN_INVALID: '登录已过期，请重新登录',
  },
  th: {
    COMPONENT_PUBLISHER_BENLIST_KEY7: 'นำออก',
    PARTNER_PUBLISHER_KEY26: '{0}: ช่องทางแยกกัน',
    PARTNER_PUBLISHER_KEY27: '{0}: บัญชีเดียวสำหรับทุกช่องทาง',
    TRANS_SELECT: 'เลือกแล้ว',
    SYSTEM_UPDATED_REFRESHING: 'ระบบได้รับการอัปเดตแล้ว กำลังโหลดเวอร์ชันใหม่',
    TOKEN_INVALID: 'การเข้าสู่ระบบของคุณหมดอายุแล้ว',
  },
}

/**
 * A language without a pack, such as 'fr', gets an empty object and no error. Nothing is filled in
 * from English: 'zh' has no TRANS_SELECT, and the answer leaves it out.
 */
export default actions({
  'i18n.php': open<{ data: Record<string, string> }>(({ input }) => ({
    data: packs[input.text('lang')] ?? {},
  })),
})

import { actions, open } from '~sandbox/core'

/** A few texts of each pack, so that one sees packs at work. */
const packs: Record<string, Record<string, string>> = {
  en: {
    SYSTEM_UPDATED_REFRESHING: 'The system was updated. Loading the new version.',
    TOKEN_INVALID: 'Your sign-in has expired',
  },
  zh: {
    SYSTEM_UPDATED_REFRESHING: '系统已更新，正在加载新版本。',
    TOKEN_INVALID: '登录已过期，请重新登录',
  },
  th: {
    SYSTEM_UPDATED_REFRESHING: 'ระบบได้รับการอัปเดตแล้ว กำลังโหลดเวอร์ชันใหม่',
    TOKEN_INVALID: 'การเข้าสู่ระบบของคุณหมดอายุแล้ว',
  },
}

export default actions({
  'i18n.php': open(({ input }) => ({ data: packs[input.text('lang')] ?? {} })),
})

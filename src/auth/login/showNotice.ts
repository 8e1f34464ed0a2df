import { ElMessageBox } from 'element-plus/es/components/message-box/index.mjs'
import 'element-plus/es/components/message-box/style/css'
import './showNotice.css'

/** What the server has to say to somebody whom it sent here; resolves when it was read. */
export const showNotice = (message: string, confirmButtonText: string) =>
  ElMessageBox.alert(message, {
    customClass: 'server-notice',
    confirmButtonText,
    center: true,
    showClose: false,
    closeOnPressEscape: false,
  }).catch(() => undefined)

/*
 * Shows a message in an alert with neither a close icon nor closing by Escape, so that its button
 * answers it.
 */
import { ElMessageBox } from 'element-plus/es/components/message-box/index.mjs'
import 'element-plus/es/components/message-box/style/css'
import './noticeBox.css'

export const openNotice = (message: string, confirmButtonText: string) =>
  ElMessageBox.alert(message, {
    customClass: 'server-notice',
    confirmButtonText,
    center: true,
    showClose: false,
    closeOnPressEscape: false,
  })

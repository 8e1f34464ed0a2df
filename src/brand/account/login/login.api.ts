/*
 * Makes the requests that change how a brand logs in: WeChat binding, e-mail, password and phone.
 * Each function sends one request and returns its promise; an order between them, such as checking
 * the old password before updating it, is up to the caller.
 */
import type { PhoneInfo } from '@/auth'
import { ApiClient } from '@/core/api'
import { post, userAction } from '@/brand/merchant'

export const fetchWechatBinding = () =>
  ApiClient.get<{ wx_open_id?: string } | null>('/a/user/wechat_binding_info')
export const unbindWechat = () => post('/a/user/del_wechat_binding')

export const updateEmail = (fields: { email: string; confirm_email: string }) =>
  post(userAction('updateEmail'), fields)

export const checkOldPassword = (password: string | null) =>
  post(userAction('checkOldPassword'), { password })
export const updatePassword = (old_password: string, new_password: string) =>
  post(userAction('updatePassword'), { old_password, new_password })

export const verifyPhone = (
  fields: PhoneInfo & { code: string; verify_type: 'bind_phone' | 'bind_new_phone' },
) => post('/a/user/verify_phone', fields)

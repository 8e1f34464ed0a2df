import { ApiClient } from '@/core/api'

export interface SignInResult {
  token?: string
  auth_token?: string
}

export const signIn = (uname: string, password: string, more: Record<string, unknown> = {}) =>
  ApiClient.post<SignInResult>('/api_admin.php?a=user/login', { uname, password, ...more })

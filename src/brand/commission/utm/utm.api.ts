import { ApiClient } from '@/core/api'

/** Is appended to the landing address of a tracking link. */
export interface LinkParameter {
  name: string
  /** What fills it at each click; "CUSTOM" stands for `value`. */
  type?: string
  value?: string
  key?: number
}

export const getLinkParameters = () => ApiClient.post<LinkParameter[]>('a/user/getCustomParams')
export const saveLinkParameters = (custom_params: LinkParameter[]) =>
  ApiClient.post('a/user/updateCustomParams', { custom_params })

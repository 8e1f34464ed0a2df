/*
 * Reads and saves the partner's profile. `getBasicInfo` brings the profile together with the
 * countries, languages and genders to choose from, so a form needs one request to start.
 */
import { ApiClient } from '@/core/api'
import type { Flag, Id } from '@/core/session/records'

export interface MediaFile {
  file_url: string
  file_name: string
  /** In bytes. */
  file_size: Id
}

type Texts =
  | 'avatar'
  | 'nickname'
  | 'bio'
  | 'first_name'
  | 'last_name'
  | 'gender'
  | 'birthday'
  | 'city'
  | 'addr'
  | 'addr2'
  | 'zip'
  | 'auto_reply_template'

/**
 * Apart from `uid`, any field may be absent, and most may be null.
 */
export interface Profile extends Partial<Record<Texts, string | null>> {
  uid: Id
  language?: string[] | null
  /** Codes of countries. */
  customer_reach?: string[] | null
  /** An id. */
  country?: Id | null
  media_file_list?: MediaFile[] | null
  /** "true" says that an empty list of files is meant. */
  file_list_null?: string | boolean
  auto_reply?: Flag
}

export interface BasicInfoAnswer {
  res_user: Profile
  /**
   * Countries are keyed records, whereas languages and genders are plain lists.
   */
  list: { country: Record<string, { id: Id; name_en: string }>; language: string[]; genders: string[] }
}

export const getBasicInfo = () => ApiClient.get<BasicInfoAnswer>('/api_admin.php?a=user/basic_info')
export const saveProfile = (record: object) =>
  ApiClient.post('/api_admin.php?a=user/save_account_detail', record)
/**
 * Goes to another address than `saveProfile` and sends nothing but the picture, so other edits
 * stay unsaved.
 */
export const saveAvatar = (avatar: string) =>
  ApiClient.post('/api_admin.php?a=user/save_company_detail', { avatar })

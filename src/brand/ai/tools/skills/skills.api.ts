/*
 * Makes the requests for the skill's detail, its agreement and its keys. Each goes through worded,
 * which makes sure that a failure carries a message, so callers can show it without choosing a
 * text themselves.
 */
import { failed } from '@/core/answer'
import { type Answer, ApiClient } from '@/core/api'
import type { Id } from '@/core/session/records'
import type { KeyList, SkillDetail } from './records'
import { t } from './texts'

/**
 * Ends inside the query, so an action's name is simply appended, as in a=tools/skill_detail.
 */
const TOOLS = '/api_admin.php?a=tools/'

/** A refusal without words says `otherwise`; so does a success that lacks what was asked for. */
async function worded<T>(
  request: Promise<Answer<T>>,
  otherwise: Parameters<typeof t>[0],
  isWhole: (data: T) => unknown = () => true,
): Promise<Answer<T>> {
  const answer = await request
  // Turning an incomplete success into a refusal lets callers test ok alone.
  if (answer.ok) return isWhole(answer.data) ? answer : failed('refused', t(otherwise))
  return {
    ...answer,
    message: answer.message || t(answer.outcome === 'refused' ? otherwise : 'SKILL_HUB_FAILED_NETWORK'),
  }
}

export const fetchSkillDetail = () =>
  worded(ApiClient.get<SkillDetail>(`${TOOLS}skill_detail`), 'SKILL_HUB_FAILED_DETAIL', Boolean)
export const signAgreement = () => worded(ApiClient.post(`${TOOLS}sign_agreement`), 'SKILL_HUB_FAILED_SIGN')
export const cancelAgreement = () =>
  worded(ApiClient.post(`${TOOLS}cancel_agreement`), 'SKILL_HUB_FAILED_WITHDRAW')
/**
 * Has no check for a key: a success without one passes, and useSkillHub answers it with its noKey
 * dialog.
 */
export const createOwnKey = () =>
  worded(
    ApiClient.post<{ api_key?: string } | string | null>(`${TOOLS}api_key_create`),
    'SKILL_HUB_FAILED_CREATE',
  )
/**
 * Posts to the same action as createOwnKey, but with a body, and here a missing key is a refusal.
 */
export const generateKey = (body: { user_id: Id; scopes: string[]; name?: string }) =>
  worded(
    ApiClient.post<{ api_key: string }>(`${TOOLS}api_key_create`, body),
    'SKILL_HUB_FAILED_GENERATE',
    (data) => data?.api_key,
  )
export const fetchKeyList = () =>
  worded(ApiClient.get<KeyList>(`${TOOLS}ai_key_list`), 'SKILL_HUB_FAILED_KEYS', Boolean)
export const renameKey = (id: Id, name: string) =>
  worded(ApiClient.post(`${TOOLS}api_key_update`, { id, name }), 'SKILL_HUB_FAILED_RENAME')
/**
 * Sends status 0, which isActive counts as archived.
 */
export const archiveKey = (id: Id) =>
  worded(ApiClient.post(`${TOOLS}api_key_status`, { id, status: 0 }), 'SKILL_HUB_FAILED_ARCHIVE')

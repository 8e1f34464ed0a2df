/*
 * Posts a template's number, the model and the placeholder values, with its own long timeout.
 */
import { ApiClient } from '@/core/api'

export type Model = 'chatgpt' | 'deepseek'

export const askModel = (body: { tid: number; model_type: Model; params: Record<string, string> }) =>
  ApiClient.post<{ text?: string }[] | null>('/api_admin.php?a=common/chatgpt', body, { timeout: 120_000 })

import { type Answer, ApiClient } from '@/core/api'

/** Too many requests, and one that was called off. */
const OTHER_REASONS = [429, 499]

/** Succeeds while nobody has the username or address. */
export const checkFree = (field: { username?: string; email?: string }) =>
  ApiClient.get('/api_admin.php?a=reg/check', { params: field })

/** Whether the answer to "is it free?" is a no, and not a failure to say. */
export const saysTaken = (answer: Answer<unknown>) =>
  answer.outcome === 'refused' && !OTHER_REASONS.includes(answer.code)

/** The server's words where it is taken. Without an answer the form goes on: its own request is judged again. */
export async function takenMessage(field: Parameters<typeof checkFree>[0]) {
  const answer = await checkFree(field)
  return saysTaken(answer) && answer.message
}

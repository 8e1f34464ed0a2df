import { onDemand } from '@/core/lazy'

/** What the server has to say to somebody whom it sent here; resolves when it was read. */
export async function showNotice(message: string, button: string) {
  const box = await onDemand(() => import('./noticeBox'))
  await box?.openNotice(message, button).catch(() => undefined)
}

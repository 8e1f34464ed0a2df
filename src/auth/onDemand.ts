import { toast } from '@/core/toast'
import { t } from './texts'

/** Brings code that few people need; gives nothing, and says so, when it doesn't come. */
export async function onDemand<T>(load: () => Promise<T>) {
  try {
    return await load()
  } catch {
    toast.error(t('APP_NETWORK_ERROR'), { key: 'request' })
  }
}

import { $bus } from '@/core/bus'
import { onDemand } from '@/core/lazy'
import { openAppLink, resolveAppRoute } from '@/core/links'
import { currentRouter, goTo } from '@/core/pages/current'
import type { PageLocation } from '@/core/pages/pageNames'
import { RUNNING_MODE } from '@/core/runMode'
import { useBrandStore } from '@/core/session/brandStore'
import { type Id, sameId } from '@/core/session/records'
import { session } from '@/core/storage'
import { t as core } from '@/core/texts'
import { toast } from '@/core/toast'
import { sessionToken } from './platform'
import { type PushPayload, targetOf } from './pushTarget'

export const getPendingPushRoute = () => session.read('pending_push_route')
export const clearPendingPushRoute = () => session.remove('pending_push_route')

/** The page, if this side has it, the app shows it, and all that its address needs is there. */
function shownPage(page: string | object) {
  try {
    return resolveAppRoute(currentRouter()!.resolve(page as PageLocation).href)
  } catch {
    return undefined
  }
}

async function openInBrand(id: Id, page: PageLocation) {
  const pages = await onDemand(() => import('@/shared/global/brandPages'))
  await pages?.enterBrand(id, () => goTo(page))
  if (sameId(id, useBrandStore().brandId)) $bus.emit('native-soft-refresh')
}

/** Opens what a notification is about; while nobody is signed in, it is kept for the one who does. */
export function resolveAndNavigate(payload: PushPayload) {
  if (!sessionToken()) return void session.write('pending_push_route', JSON.stringify(payload))
  const target = targetOf(payload)
  if (!target) return
  if ('url' in target) return void openAppLink(target.url)

  const page = shownPage(target.page)
  if (!page) return toast.info(core('APP_PAGE_NOT_SUPPORTED'), { key: 'page' })
  const brandId = RUNNING_MODE === 'brand' && Number(payload.bid)
  void (brandId && !sameId(brandId, useBrandStore().brandId) ? openInBrand(brandId, page) : goTo(page))
}

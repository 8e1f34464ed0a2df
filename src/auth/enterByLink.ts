import { ensureAccount } from '@/core/account/ensureAccount'
import { currentRouter } from '@/core/pages/current'
import { landingPage } from '@/core/router/landing'
import { useBrandStore } from '@/core/session/brandStore'
import { mayReplace } from '@/core/start/entryLink'
import { ask } from '@/shared/dialogs/ask'
import type { SignInResult } from './auth.api'
import { enterBrand } from './handOver'
import { t } from './texts'

/** Takes over the session that a link brought. Whoever is signed in as somebody else is asked, and on a no stays. */
export async function enterByLink(
  result: SignInResult,
  enter: () => Promise<unknown> = () => enterBrand(result),
) {
  const store = useBrandStore()
  const isWanted = await mayReplace(store.token, result.auth_token || result.token || '', (title) =>
    ask({ title, button: t('COMMON_CONFIRM') }),
  )
  if (isWanted) return enter()
  await ensureAccount()
  const router = currentRouter()!
  await router.replace(landingPage(router, store.userPermission))
}

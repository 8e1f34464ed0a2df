/*
 * Gives a WeChat page its title and turns the failures of its requests into something the person
 * sees. The code AUTHORISATION_GONE brings up a question and, if the person agrees, the way to
 * `mobile-oauth` with this page's name in the query; other failures end as a toast.
 */
import { useTitle } from '@vueuse/core'
import { type Ref, watch } from 'vue'
import { useRoute, useRouter } from 'vue-router'
import type { Failed } from '@/core/api'
import { platformName } from '@/core/hosts'
import { local } from '@/core/storage'
import { toast } from '@/core/toast'
import { ask } from '@/shared/dialogs/ask'

const AUTHORISATION_GONE = 70014

/** Names a page inside WeChat, and says what went wrong with its requests; `otherwise` where the server doesn't. */
export function useWechatPage(title: string, failure: Ref<Failed | undefined>, otherwise: string) {
  useTitle(`${platformName()} ${title}`, { restoreOnUnmount: (original) => original })
  const name = String(useRoute().name)
  const router = useRouter()

  async function offerAuthorisation() {
    if (
      !(await ask({ title: '提示', text: '微信授权失效，是否前往授权？', button: '去授权', cancel: '取消' }))
    )
      return
    // hasValidToken goes by the stored token and its expiry time alone, so a token that the server
    // gave up early would still pass there.
    local.remove('qx_wechat_access_token')
    await router.push({ name: 'mobile-oauth', query: { name } })
  }

  watch(failure, (now) => {
    if (now?.code === AUTHORISATION_GONE) void offerAuthorisation()
    else if (now)
      toast.error(now.outcome === 'refused' ? now.message || otherwise : '网络错误，请稍后重试', {
        key: 'request',
      })
  })
}

/*
 * Holds the wizard's state and moves it forward. `next` runs the current step's entry in `leaving`
 * and stays where it is unless that gives true; `stepAfter` then names the following step, and
 * where there is none `finished` is called. A watcher discards the test result as soon as
 * something the test depended on changes.
 */
import { reactive, ref, watch } from 'vue'
import { type Answer, sayFailure } from '@/core/api'
import { useBrandStore } from '@/core/session/brandStore'
import { isSet } from '@/core/session/records'
import { session } from '@/core/storage'
import { toast } from '@/core/toast'
import { appFields, appProblem } from './appCheck'
import { type Setup, type Step, canChoose, needsTest, stepAfter } from './roads'
import { untested } from './testResult'
import { connectTested, finishAdsAuth, saveAliexpressShop } from './wizard.api'

/** The provider and AliExpress's ids are kept from one opening to the next. */
const fresh = (): Omit<Setup, 'fromType' | 'shop'> => ({
  platform: undefined,
  step: 'platform',
  isDirect: false,
  costType: 'cps',
  appInfo: { id: '', link: '', event_token: '' },
  amazon: undefined,
  profile: undefined,
  test: untested(),
})

/**
 * The profile step calls this only after the server has saved the choice, so a failed save leaves
 * both entries for another try.
 */
export function forgetAmazonAuth() {
  session.remove('amazon_ads_auth_state')
  session.remove('amazon_ads_profile_list')
}

/**
 * Shows the failure itself, so callers need only the boolean.
 */
async function worked(request: Promise<Answer<unknown>>) {
  const answer = await request
  if (!answer.ok) sayFailure(answer)
  return answer.ok
}

function passes(problem: string | undefined) {
  if (problem) toast.error(problem, { key: 'setup' })
  return !problem
}

/** What the brand has entered in the wizard, and what Next does with it. */
export function useWizard(finished: () => void) {
  const store = useBrandStore()
  const setup = reactive<Setup>({ ...fresh(), fromType: 'appsflyer', shop: { shop_id: '', shop_url_id: '' } })
  const busy = ref(false)

  // `fresh()` lists its optional fields as undefined because `Object.assign` would leave omitted
  // ones at their old values. `fromType` and `shop` survive unless `start` brings them.
  const reset = (start: Partial<Setup>) => void Object.assign(setup, fresh(), start)

  // Preselects the first profile that `canChoose` accepts. If there are only agencies, `profile`
  // becomes undefined and `canGoOn` is false at that step.
  function authorised(amazon: NonNullable<Setup['amazon']>) {
    setup.amazon = amazon
    setup.profile = amazon.profiles.find(canChoose)
  }

  // A test proves only what it was made for.
  watch(
    () => [setup.platform, setup.costType, setup.fromType, ...Object.values(setup.appInfo)],
    () => (setup.test = untested()),
  )

  async function connect() {
    const answer = await connectTested({
      cost_type: setup.costType,
      ...(setup.platform === 'app'
        ? { ...appFields(setup), app_type: 'app', app_id: setup.appInfo.id.trim() }
        : { from_type: 'quillanderix', app_type: 'website' }),
    })
    // The status is reduced to 0 or 1: "3" gives 1, while "0" or text that is no number gives 0.
    if (answer.ok) {
      store.testedInsideScript = isSet(answer.data.tested_inside_script)
      store.updateAccountDetails({
        merchant: { program_status: Number(Number(answer.data.program_status) > 0) },
      })
    }
    return answer
  }

  /** What must succeed before a step is left. */
  const leaving: Partial<Record<Step, () => boolean | Promise<boolean>>> = {
    // 'cpi' may remain from an app chosen earlier. Only the app's road has the 'cost' step, so
    // other platforms go back to 'cps' here.
    platform() {
      if (setup.platform !== 'app') setup.costType = 'cps'
      if (setup.platform !== 'amazon') session.remove('amazon_ads_profile_list')
      return true
    },
    // Needs a chosen profile: `next` doesn't ask `canGoOn`, so whoever calls it must have done so.
    async profile() {
      const isSaved = await worked(
        finishAdsAuth({ profile_id: setup.profile!.profile_id, state: setup.amazon?.state }),
      )
      if (isSaved) forgetAmazonAuth()
      return isSaved
    },
    aliexpress: () => worked(saveAliexpressShop(setup.shop)),
    app: () => passes(appProblem(setup)),
    test: () => passes(setup.test.exception),
    // The connection is made on leaving the last step, so `finished` isn't called if it fails.
    // Roads without a 'test' step have nothing to connect here.
    done: () => !needsTest(setup) || worked(connect()),
  }

  async function next() {
    // A second press while a request is running is ignored; it would send the request again and
    // could skip a step.
    if (busy.value) return
    busy.value = true
    const mayLeave = await (leaving[setup.step]?.() ?? true)
    busy.value = false
    if (!mayLeave) return
    const step = stepAfter(setup)
    if (!step) return finished()
    setup.step = step
    if (step === 'done') store.setAmazonOnboardData({ setup: true })
  }

  return { setup, busy, reset, authorised, next }
}

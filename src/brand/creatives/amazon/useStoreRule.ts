/*
 * Loads the brand's Amazon stores, chooses the first, and keeps an editable draft of the chosen
 * store's rule. A change of `storeId` or of the loaded stores changes `stored`, which refills the
 * draft and drops unsaved edits. `save` checks the draft, sends it, records the onboarding step
 * and calls `done`.
 */
import { isEqual } from 'es-toolkit'
import { computed, ref, shallowReactive, watch } from 'vue'
import { useAction, useLoad } from '@/core/api'
import { useBrandStore } from '@/core/session/brandStore'
import { type Id, sameId } from '@/core/session/records'
import { toast } from '@/core/toast'
import { ask } from '@/shared/dialogs/ask'
import { listAmazonStores, saveStoreRule } from './amazon.api'
import { ruleDraft, ruleFaults, ruleFields } from './rules'
import { t } from './texts'

/** The rule of the chosen store while it is edited. */
export function useStoreRule(done: () => void) {
  const account = useBrandStore()
  const stores = useLoad(listAmazonStores)
  void stores.load()

  const storeId = ref<Id | null>(null)
  watch(stores.data, (all) => (storeId.value = all?.[0]?.amazon_shop_id ?? null))
  const stored = computed(() => stores.data.value?.find((one) => sameId(one.amazon_shop_id, storeId.value)))

  // Shallow: a list may hold thousands of tags, and is only ever replaced.
  const draft = shallowReactive(ruleDraft())
  const isExcludeOpen = ref(false)
  const wasTried = ref(false)
  // Without a matching store `rule` is undefined, and the draft becomes empty.
  watch(stored, (rule) => {
    Object.assign(draft, ruleDraft(rule))
    isExcludeOpen.value = draft.exclude.length > 0
    wasTried.value = false
  })
  // The spread reads every field of the draft, so a change to any of them is noticed.
  const changed = computed(() => !isEqual({ ...draft }, ruleDraft(stored.value)))
  // Faults stay hidden until the first try to save, and then follow the draft as it is edited.
  const faults = computed(() => (wasTried.value ? ruleFaults(draft) : undefined))

  const { busy, run } = useAction(saveStoreRule)
  async function save() {
    // Reached, for example, by a stored BLACKLIST rule, which sets neither mode.
    if (!draft.isPart && !draft.isAll) return toast.warning(t('ASIN_MODE_MISSING'))
    wasTried.value = true
    const { brands, include, exclude } = ruleFaults(draft)
    // No dialog here: `faults` already reports the missing brands, as `wasTried` is now set.
    if (brands) return
    // Opens the exclusions if one is faulty, but never closes them.
    isExcludeOpen.value ||= exclude
    if (include || exclude)
      return void ask({ title: t('MODAL_CREATIVE_PROD_FEED_KEY95'), button: t('COMMON_CONFIRM') })

    const fields = ruleFields(draft)
    // An empty include list passes `ruleFaults`, since `every` holds for no entries. It is refused
    // only while the guide is shown.
    if (account.amazonOnboardData.showGuide && fields.type === 'PART' && !fields.list_include)
      return toast.error(t('MODAL_CREATIVE_PROD_FEED_KEY71_2'))
    // A failed save ends here, with the draft kept and `done` not called.
    if (!(await run({ ...fields, amazon_shop_id: storeId.value ?? undefined }))?.ok) return
    toast.success(t('COMMON_MESSAGE_KEY2'))
    account.setAmazonOnboardData({ product_filter: true })
    done()
  }

  return { stores, storeId, stored, draft, changed, isExcludeOpen, faults, busy, save }
}

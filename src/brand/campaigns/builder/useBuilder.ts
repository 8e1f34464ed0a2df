import { computed, ref, shallowReactive, shallowRef } from 'vue'
import type { ProductFeedItem } from '@/brand/creatives'
import { sayFailure } from '@/core/api'
import { useBrandStore } from '@/core/session/brandStore'
import { isSet } from '@/core/session/records'
import { toast } from '@/core/toast'
import { verifyCoupon } from '../campaigns.api'
import { useCouponSettings } from '../coupons/coupons'
import {
  type CampaignCreativePick,
  type PickKind,
  type Picks,
  coverAmong,
  withCover,
} from '../creatives/picks'
import { mainInfoOf, useMainInfo } from '../fields/mainInfo'
import { useTargets } from '../fields/targets'
import type { CampaignCoupon, CampaignTask, Guidelines, NewCampaign } from '../records'
import { guidelinesOf } from '../terms/guidelines'
import { t } from '../texts'

const storeFields = { text: 'campaignTexts', image: 'campaignImages', video: 'campaignVideos' } as const

const put = <Row>(rows: Row[], row: Row, former?: Row) =>
  former ? rows.map((one) => (one === former ? row : one)) : [...rows, row]

/** What the steps hold, and the way through them. */
export function useBuilder() {
  const store = useBrandStore()
  const stepIndex = ref(1)
  /** By step: one that is passed again replaces all that it gave before. */
  const given = shallowReactive<Partial<NewCampaign>[]>([])
  const formData = computed(() => Object.assign({}, ...given) as NewCampaign)
  function pass(fields: Partial<NewCampaign>) {
    given[stepIndex.value++ - 1] = fields
  }

  const picks = computed(
    () => ({ text: store.campaignTexts, image: store.campaignImages, video: store.campaignVideos }) as Picks,
  )
  const coupons = shallowRef<CampaignCoupon[]>([])
  const products = shallowRef<ProductFeedItem[]>([])
  const tasks = shallowRef<CampaignTask[]>([])
  const terms = ref<Guidelines>({})
  const main = useMainInfo((values) => pass(mainInfoOf(values)))
  const targets = useTargets(pass)
  const couponSettings = useCouponSettings((settings) =>
    pass({ ...settings, campaign_coupon: coupons.value }),
  )

  function giveTasks() {
    const end = Number(formData.value.end_time)
    const late = tasks.value.findIndex(
      ({ deadline_review_end, deadline_post_end }) =>
        Number(deadline_review_end) > end || Number(deadline_post_end) > end,
    )
    if (!tasks.value.length) toast.error(t('CAMP_TASK_KEY11'))
    else if (late >= 0) toast.error(t('CAMP_TASK_LATE', [late + 1]))
    else pass({ tasks: tasks.value })
  }

  const steps = [
    main.submit,
    targets.submit,
    () => pass({ creatives: picks.value, cover: coverAmong(picks.value.image)?.imgUrl }),
    couponSettings.submit,
    () =>
      main.values.pay.isFree && !products.value.some(({ is_free_product }) => isSet(is_free_product))
        ? toast.error(t('CAMP_CREATE_KEY18'))
        : pass({ products: products.value, free_product_list: products.value.map(({ id }) => id).join(',') }),
    giveTasks,
    () => pass(guidelinesOf(terms.value)),
  ]

  function choosePicks(kind: PickKind, chosen: CampaignCreativePick[]) {
    store[storeFields[kind]] = kind === 'image' ? withCover(chosen) : chosen
    return true
  }
  function removePick(kind: PickKind, { cid }: CampaignCreativePick) {
    store.removeCampaignCreatives({ type: { text: 1, image: 2, video: 3 }[kind], cid })
  }
  function chooseCover(pick: CampaignCreativePick) {
    store.campaignImages = withCover(picks.value.image, pick)
  }

  async function saveCoupon(coupon: CampaignCoupon, former?: CampaignCoupon) {
    const answer = await verifyCoupon(coupon.code)
    if (!answer.ok) sayFailure(answer)
    else if (coupons.value.some((one) => one !== former && one.code === coupon.code))
      toast.error(t('CAMP_CODE_REPEAT'))
    else {
      coupons.value = put(coupons.value, coupon, former)
      return true
    }
    return false
  }
  function chooseProducts(chosen: ProductFeedItem[]) {
    products.value = chosen
    return true
  }
  function saveTask(task: CampaignTask, former?: CampaignTask) {
    tasks.value = put(tasks.value, task, former)
    return true
  }

  return {
    ...{ stepIndex, formData, main, targets, couponSettings, picks, coupons, products, tasks, terms },
    ...{ choosePicks, removePick, chooseCover, saveCoupon, chooseProducts, saveTask },
    /** Nothing can be given before the first step. */
    isBegun: () => main.changed || given.length > 0,
    next: () => steps[stepIndex.value - 1]?.(),
  }
}

import type { Id } from '@/core/session/records'
import { platformItems } from '@/shared/collab/platforms'
import { collabModelText, dollars, orDash, rightsText, sortCollabModels } from '@/shared/collab/terms'
import type { Named, ProposalRow } from './proposals.api'
import { t } from './texts'

type Row = Partial<ProposalRow>

export const namesIn = (given: Named | undefined) =>
  [given ?? []]
    .flat()
    .map((one) =>
      String((typeof one === 'object' ? one?.platform || one?.name || one?.label : one) ?? '').trim(),
    )
    .filter(Boolean)

export const languagesOf = ({ language }: Row) =>
  namesIn(typeof language === 'string' ? language.split(',') : language)

export const categoriesOf = ({ category, category_labels }: Row) =>
  namesIn(Array.isArray(category) ? category : (category_labels ?? category))

export const accountsOf = ({ platforms }: Row) => platformItems([platforms ?? []].flat())

export function modelLines({ collaboration_models, price, cps_amount }: Row) {
  const models = sortCollabModels(collaboration_models)
  const lines = models
    .filter((model) => model !== 'CPAi')
    .map((model) =>
      model === 'Flat Fee' && Number(price)
        ? t('COLLAB_MODEL_FLAT_FEE_PRICE', { price: dollars(price) })
        : collabModelText(model),
    )
  if (Number(cps_amount) > 0) lines.push(t('COLLAB_MODEL_CPS_RATE', { n: Number(cps_amount) }))
  else if (models.includes('CPAi')) lines.push(collabModelText('CPAi'))
  return lines
}

export const taskLines = ({ tasks = [] }: Row) =>
  tasks.flatMap(({ deliverable, quantity, platform, channel_name }) => {
    const place = (platform?.toLowerCase() !== 'other' && platform) || channel_name || platform
    const n = Number(quantity) > 0 ? Number(quantity) : 1
    return deliverable || place
      ? t('COLLAB_TASK_LIST_LINE', { deliverable: orDash(deliverable), n, platform: orDash(place) })
      : []
  })

export function rightsOf({ content_rights, content_rights_price, content_rights_duration }: Row) {
  const price = content_rights_price ?? content_rights?.price
  return Number(price)
    ? rightsText({ price, duration: content_rights_duration ?? content_rights?.duration })
    : ''
}

/** In a text the name stands before the first comma. */
export function shippingInfo({ shipping_address: given, shipping_address_country_id }: Row) {
  const [name, ...rest] = typeof given === 'string' ? given.split(',') : [given?.name, given?.address]
  const country: Id =
    Number(shipping_address_country_id) || (typeof given === 'object' && given?.country_id) || 0
  return { name: name?.trim() ?? '', address: rest.join().trim(), country }
}

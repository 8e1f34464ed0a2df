import { mapValues, pick, pickBy } from 'es-toolkit'
import type { PartnerQuery } from '@/brand/partners'
import type { AiKind } from '../ai/ai.api'

/** Quick tags that stand for a choice of the panel, with its field. */
export const quickFields: Record<string, string> = {
  not_invited: 'relationship_status',
  followed: 'follow_status',
}

/** The panel's choices and the quick tags, as the normal search sends them. */
export function searchFields(panel: PartnerQuery, quickSearch: string[] = []): PartnerQuery {
  const others = quickSearch.filter((tag) => !quickFields[tag])
  const { platform } = panel
  return {
    ...mapValues(panel, (value, field) =>
      Array.isArray(value) && field !== 'campaign_status' ? value.join(',') : value,
    ),
    ...(Array.isArray(platform) && platform.length === 1 && { followers_platform: platform[0] }),
    ...Object.fromEntries(quickSearch.flatMap((tag) => (quickFields[tag] ? [[quickFields[tag], tag]] : []))),
    ...(others.length > 0 && { quick_search: others.join(',') }),
  }
}

const withoutEmpty = (fields: PartnerQuery) => pickBy(fields, Boolean) as PartnerQuery

/** For filtering an AI result, which knows the followers by other names. */
export function collectFilterParams(kind: AiKind, panel: PartnerQuery) {
  const { followers_min: min_fans, followers_max: max_fans, ...fields } = searchFields(panel)
  return withoutEmpty({
    ...fields,
    followers_platform: undefined,
    min_fans,
    max_fans,
    in_all_tab: kind === 'influencer' ? 1 : undefined,
  })
}

const streamed = {
  channel:
    'category_id relationship_status min_monthly_visits max_monthly_visits group_ids sales_reach c_id tag_name',
  influencer:
    'category_id relationship_status country followers_min followers_max group_ids tag_name platform vertical',
}

/** What the streamed search takes of them: all as text, but for the bounds. */
export const collectSearchFilter = (kind: AiKind, panel: PartnerQuery) =>
  mapValues(withoutEmpty(pick(searchFields(panel), streamed[kind].split(' '))), (value, field) =>
    /min|max/.test(field) ? value : String(value),
  )

/** An order is named by its field and, after a blank, its direction. */
export function sortFields(order: string): PartnerQuery {
  const [sort_field, sort_type] = order.split(' ')
  return withoutEmpty({ sort_field, sort_type })
}

import { useBrandStore } from '@/core/session/brandStore'
import type { Id } from '@/core/session/records'
import { methodName } from '@/shared/global/commonLists'
import type { SelectOption } from '@/shared/selectors/options'
import { t as list } from '../list/texts'
import { t } from './texts'

export interface Control {
  field: string
  title: string
  options: SelectOption[]
  isSingle?: boolean
  isHidden?: boolean
}

const option = (value: Id, label = '') => ({ value, label })
const titled = (entries: { id: Id; en_title?: string }[] = []) =>
  entries.map(({ id, en_title }) => option(id, en_title))

export function regionTree() {
  const { countries, commonConfig } = useBrandStore()
  const node = (id: Id, name: string) => ({ id, name, children: [] })
  return (commonConfig.countries_area ?? [])
    .map(({ code: area, name_en }) => ({
      ...node(area, name_en),
      children: countries.flatMap(({ code, name_en, continent }) =>
        code && continent === area ? node(code, name_en) : [],
      ),
    }))
    .filter(({ children }) => children.length)
}

/** The bar's buttons in their order. A hidden one keeps what was chosen in it. */
export function filterControls(listType?: string): Control[] {
  const { accountDetails, commonConfig: config } = useBrandStore()
  const groups = (accountDetails.group_list ?? []).map(({ id, name }) => option(id, name))
  const regions = regionTree().flatMap(({ children }) => children.map(({ id, name }) => option(id, name)))
  const platforms = Object.entries({
    Website: 9,
    App: 10,
    Instagram: 11,
    Youtube: 12,
    TikTok: 13,
    Pinterest: 14,
  } as const)
  return [
    { field: 'group_ids', title: t('PARTNER_GROUP'), options: groups, isHidden: listType !== 'joined' },
    {
      field: 'partner_type',
      title: t('PARTNER_FILTERS_KEY1'),
      options: [
        option('publisher', list('PARTNER_FILTERS_KEY15')),
        option('influencer', list('PARTNER_FILTERS_KEY16')),
      ],
    },
    { field: 'category_id', title: t('PARTNER_FILTERS_KEY2'), options: titled(config.media_categories) },
    {
      field: 'c_id',
      title: t('PARTNER_FILTERS_KEY3'),
      options: (config.promotion_c_id_types ?? []).map((method) => option(method.id, methodName(method))),
    },
    { field: 'customer_reach', title: t('BASICINFO_TEXT5'), options: regions },
    {
      field: 'platforms',
      title: t('PARTNER_FILTERS_KEY5'),
      options: platforms.map(([name, key]) => option(name, t(`PARTNER_FILTERS_KEY${key}`))),
    },
    {
      field: 'language',
      title: t('PARTNER_FILTERS_KEY6'),
      options: (config.language ?? []).map((name) => option(config.language_i18n_map?.[name] || name, name)),
    },
    {
      field: 'tag_id',
      title: t('PARTNER_FILTERS_KEY9_4'),
      options: (['1', '2', '3'] as const).map((id) => option(id, t(`PARTNER_FILTERS_KEY9_${id}`))),
      isSingle: true,
    },
    {
      field: 'follow_status',
      title: t('PARTNER_FILTERS_KEY18_5'),
      options: [
        option('followed', t('PARTNER_FOLLOWED')),
        option('not_followed', t('COMPONENT_PUBLISHER_BENLIST_KEY8')),
      ],
      isSingle: true,
    },
  ]
}

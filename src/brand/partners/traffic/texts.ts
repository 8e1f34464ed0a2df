import { defineTexts } from '@/core/i18n/texts'

/** Who visits a channel. */
export const t = defineTexts(
  {
    COMPONENT_PUBLISHER_MODAL_KEY20: 'Monthly visits',
    COMPONENT_PUBLISHER_MODAL_KEY21: 'Countries',
    COMPONENT_PUBLISHER_MODAL_KEY22: 'Gender',
    COMPONENT_PUBLISHER_MODAL_KEY23: 'Age',
    COMPONENT_PUBLISHER_MODAL_KEY25: 'Global rank',
    COMPONENT_PUBLISHER_MODAL_KEY27: 'Category rank',
    COMPONENT_PUBLISHER_MODAL_KEY28: 'Where visitors come from',
    COMPONENT_PUBLISHER_MODAL_KEY29: 'By share of visitors',
    COMPONENT_PUBLISHER_MODAL_KEY30: 'Monthly visits, estimated',
    COMPONENT_PUBLISHER_MODAL_KEY31: 'Age',
    TRAFFIC_COUNTRIES: 'countries',
    TRAFFIC_FEMALE: 'Female',
    TRAFFIC_GEOGRAPHY: 'Geography',
    TRAFFIC_MALE: 'Male',
  },
  () => import('./texts.zh'),
)

/*
 * Supplies the further filters of the performance report, each with its label and options. Calling
 * it starts loading the partners and the channels at once, without waiting for either. The
 * computed list is usable meanwhile: those two filters show as loading with what is there, and it
 * is worked out anew when the answers, the store's groups or the linked channel change.
 */
import { type Ref, computed } from 'vue'
import { useLoad } from '@/core/api'
import { useBrandStore } from '@/core/session/brandStore'
import { sameId } from '@/core/session/records'
import { groupChoices } from '@/shared/reports/filters'
import { channelChoice, listChannels } from '@/shared/reports/filters.api'
import type { SelectOption } from '@/shared/selectors/options'
import type { FilterDefinition } from '../filters/filterValues'
import { listPartners } from '../filters/filters.api'
import {
  channelTypeOptions,
  countryOptions,
  deviceOptions,
  partnerTypeOptions,
  transactionCategoryOptions,
  transactionStatusOptions,
} from '../filters/options'
import { t } from '../texts'

/** The further filters with their options; a link may name a channel that the brand's list no longer has. */
export function useMoreFilters(linkedChannel: Ref<SelectOption | undefined>) {
  const store = useBrandStore()
  // The two loads are separate so that each filter has its own busy state, and a slow partner list
  // does not hold up the channels.
  const partners = useLoad(listPartners)
  const channels = useLoad(listChannels)
  void partners.load()
  void channels.load('amazon')

  // A plain function called inside the computed below, which therefore follows `partners.data`.
  // Before the answer it gives an empty list. The uid stands in the label because nicknames may
  // repeat, as in "Anna (7)".
  const partnerOptions = () =>
    (partners.data.value ?? []).map(({ uid, nickname }) => ({ value: uid, label: `${nickname} (${uid})` }))

  // Puts the linked channel first unless the list has its id already. With 5 and 6 listed, a
  // linked 9 gives 9, 5, 6, and a linked 5 leaves 5, 6. Without this a filter set by the link
  // would have no option to show for itself.
  function channelOptions() {
    const listed = (channels.data.value ?? []).map(channelChoice)
    const linked = linkedChannel.value
    return linked && !listed.some(({ value }) => sameId(value, linked.value)) ? [linked, ...listed] : listed
  }

  // prettier-ignore
  return computed((): FilterDefinition[] => [
    { key: 'status', label: t('PERFORMANCE_TRANSACTION'), options: transactionStatusOptions() },
    { key: 'partner_group', label: t('GROUP'), options: groupChoices(store.accountDetails.group_list), searchable: true },
    { key: 'transaction_category', label: t('PERFORMANCE_FILTER_TRANSACTION_CATEGORY'), options: transactionCategoryOptions() },
    { key: 'partner_type', label: t('PARTNER_FILTERS_KEY1'), options: partnerTypeOptions() },
    { key: 'partner_id', label: t('TRANS_KEY27'), options: partnerOptions(), searchable: true, loading: partners.busy.value },
    { key: 'channel_id', label: t('PERFORMANCE_CHANNEL'), options: channelOptions(), searchable: true, loading: channels.busy.value },
    { key: 'channel_type', label: t('PLATFORM'), options: channelTypeOptions() },
    { key: 'device', label: t('DEVICE'), options: deviceOptions() },
    { key: 'publisher_location', label: t('BASIC_INFO_LOCATION'), options: countryOptions(), searchable: true },
  ])
}

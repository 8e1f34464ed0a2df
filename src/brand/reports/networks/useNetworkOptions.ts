/*
 * Asks for the brand's networks and their publishers as soon as it is called, and offers both as
 * filters. The two requests don't wait for each other, so the options start empty and fill as each
 * answer comes. A request that fails leaves its options empty.
 */
import { ref } from 'vue'
import { useAction } from '@/core/api'
import type { Id } from '@/core/session/records'
import type { SelectOption } from '@/shared/selectors/options'
import type { FilterDefinition } from '../filters/filterValues'
import { t } from '../texts'
import { listNetworkPublishers, listNetworks } from './networks.api'

const optionOf = ({ id, name }: { id: Id; name: string }) => ({ value: id, label: name })

/** The brand's connected networks and their publishers, to filter by. */
export function useNetworkOptions() {
  const networks = ref<SelectOption[]>([])
  /** Known only once the networks have been asked for. */
  const hasNone = ref(false)
  const publishers = ref<SelectOption[]>([])
  const { run: findNetworks } = useAction(listNetworks)
  const { run: findPublishers, busy: findsPublishers } = useAction(listNetworkPublishers)

  void findNetworks().then((answer) => {
    // Returning here also keeps `hasNone` false, so a failure is not taken for a brand without
    // networks.
    if (!answer?.ok) return
    networks.value = answer.data.auth_network.map(optionOf)
    hasNone.value = !networks.value.length
  })
  void findPublishers().then((answer) => {
    if (answer?.ok) publishers.value = answer.data.map(optionOf)
  })

  // A function, because it reads the refs at each call: a computed or template that calls it
  // follows the options and `loading` as they change.
  const definitions = (): FilterDefinition[] => [
    { key: 'network_ids', label: t('PLATFORM_PERFORMANCE_KEY1'), options: networks.value },
    {
      key: 'publisher_ids',
      label: t('TRANS_KEY27'),
      options: publishers.value,
      loading: findsPublishers.value,
    },
  ]
  return { networks, hasNone, definitions }
}

/*
 * Loads the budget figures for the chosen days and channels, and lets channels be deleted and
 * exported. The filter is computed from the two selections, and a watcher loads the dashboard
 * whenever it changes. The answer feeds both the channel options and the rows, and the export
 * sends the same filter.
 */
import { computed, ref, watch } from 'vue'
import { useAction, useLoad } from '@/core/api'
import { openInSystemBrowser, serverFileUrl } from '@/core/links'
import { toast } from '@/core/toast'
import type { DayRange } from '@/shared/dates/days'
import { ask } from '@/shared/dialogs/ask'
import type { SelectOption } from '@/shared/selectors/options'
import { t } from '../texts'
import { type ChannelRow, flattenChannel } from './budget'
import { deleteChannel, exportChannels, fetchBudget } from './budget.api'

/** The budget and its channels under the page's filters. */
export function useBudget() {
  const days = ref<DayRange>([])
  const selected = ref<SelectOption[]>([])
  const keys = computed(() => selected.value.map(({ value }) => value))
  // Each recomputation gives a new object, so the watcher below fires even if the values in it are
  // the same.
  const filter = computed(() => ({
    start_date: days.value[0],
    end_date: days.value[1],
    channel_keys: keys.value.join() || undefined,
  }))

  const dashboard = useLoad(fetchBudget)
  watch(filter, (now) => dashboard.load(now), { immediate: true })

  const options = ref<SelectOption[]>([])
  // An answer without options leaves the former ones standing, so the selector doesn't go empty.
  watch(dashboard.data, (now) => {
    options.value =
      now?.channel_options?.map(({ channel_key: value, channel_name: label }) => ({ value, label })) ??
      options.value
  })

  // Rows are also narrowed here, so a changed selection shows before its figures arrive. With
  // nothing selected all rows pass.
  const channels = computed(() =>
    (dashboard.data.value?.channels?.map(flattenChannel) ?? []).filter(
      ({ id }) => !keys.value.length || keys.value.includes(id),
    ),
  )

  const { run: remove } = useAction(deleteChannel)
  async function handleDeleteChannel({ id, name }: ChannelRow) {
    // Handed to the dialog rather than run here; the toast and the reload follow only if `ask`
    // gives something truthy.
    const work = async () => (await remove(id))?.ok
    if (
      !(await ask({
        title: t('ADS_DELETE_CHANNEL'),
        text: name,
        button: t('YES'),
        cancel: t('ADS_NO'),
        danger: true,
        work,
      }))
    )
      return
    toast.success(t('SUCCESS'))
    // A new selection, changed or not, loads the figures again.
    selected.value = selected.value.filter(({ value }) => value !== id)
  }

  const { busy: exporting, run: prepare } = useAction(exportChannels)
  async function handleExport() {
    const answer = await prepare(filter.value)
    if (!answer?.ok) return
    const address = serverFileUrl(answer.data?.url)
    if (address) await openInSystemBrowser(address)
    else toast.error(t('ADS_EXPORT_FAILED'))
  }

  return {
    days,
    selected,
    options,
    dashboard,
    channels,
    handleDeleteChannel,
    exporting,
    handleExport,
  }
}

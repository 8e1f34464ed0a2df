import { isEqual } from 'es-toolkit'
import { type Ref, computed, reactive, ref } from 'vue'
import { sayFailure, useLoad } from '@/core/api'
import { useInSight } from '@/core/inSight'
import { type Id, sameId } from '@/core/session/records'
import { type ColumnChoice, chosenColumns } from '@/shared/reports/columnChoice'
import type { Column } from '@/shared/reports/table'
import {
  type FromType,
  type PerformanceReportFormat,
  createFormat,
  deleteFormat,
  listFormats,
} from './formats.api'

export type ViewChange = 'grouping' | 'format' | 'standard'

interface Options<Row, Grouping> {
  /** The first is the standard view's. */
  groupings: readonly Grouping[]
  columnsOf: (grouping: Grouping) => Column<Row>[]
  /** Columns that a format never names, because they are always there. */
  implied?: string[]
  fromType?: FromType
  /** Where the reader's columns of the standard view are remembered. With them it can always be saved. */
  stored?: Ref<ColumnChoice>
  changed: (what: ViewChange, isRegrouped: boolean) => void
}

/** How a grouped report is looked at: its grouping, its columns, and the formats that the server keeps of both. */
export function useReportView<Row, Grouping extends string>(options: Options<Row, Grouping>) {
  const { groupings, columnsOf, implied = [], fromType, stored, changed } = options
  const grouping = ref(groupings[0]) as Ref<Grouping>
  const formatId = ref<Id>()
  const canSave = ref(Boolean(stored))

  /** A format leaves the other columns out of the chooser too. */
  const only = ref<string[]>()
  const columns = computed(() =>
    columnsOf(grouping.value).filter(({ key, fixed }) => fixed || (only.value?.includes(key) ?? true)),
  )

  const passing = ref<ColumnChoice>({})
  const holder = () => (formatId.value === undefined && stored) || passing
  const choice = computed({
    get: () => holder().value,
    set(next) {
      // A format keeps no order, so moving a column is nothing to save.
      if (!isEqual(next.hidden, holder().value.hidden)) canSave.value = true
      holder().value = next
    },
  })
  const shown = computed(() => chosenColumns(columns.value, choice.value))

  function show(what: ViewChange, by: Grouping, keys?: string[]) {
    const isRegrouped = by !== grouping.value
    grouping.value = by
    only.value = keys
    passing.value = {}
    canSave.value = what === 'grouping' || (what === 'standard' && Boolean(stored))
    changed(what, isRegrouped)
  }

  /** Without a format, the standard view. */
  function choose(format?: PerformanceReportFormat) {
    formatId.value = format?.format_id
    if (!format) return show('standard', groupings[0]!)
    const by = groupings.find((one) => one === format.arranged_by)
    if (by) show('format', by, format.columns.split(','))
  }

  const isInSight = useInSight()
  const list = useLoad(() => listFormats(fromType))
  async function loadFormats() {
    const answer = await list.load()
    if (answer && !answer.ok && isInSight.value) sayFailure(answer)
  }
  void loadFormats()

  async function save(title: string) {
    const keys = shown.value.map(({ key }) => key).filter((key) => !implied.includes(key))
    const answer = await createFormat({
      title,
      arranged_by: grouping.value,
      columns: keys.join(','),
      from_type: fromType,
    })
    if (answer.ok) {
      passing.value = choice.value
      formatId.value = answer.data
      canSave.value = false
      await loadFormats()
    }
    return answer
  }

  async function remove(id: Id) {
    const answer = await deleteFormat(id)
    if (answer.ok) {
      if (sameId(id, formatId.value)) choose()
      await loadFormats()
    }
    return answer
  }

  return {
    grouping,
    columns,
    choice,
    shown,
    regroup: (by: Grouping) => show('grouping', by),
    formats: reactive({
      all: computed(() => list.data.value?.list ?? []),
      busy: list.busy,
      chosenId: formatId,
      canSave,
      choose,
      save,
      remove,
    }),
  }
}

export type ReportView<Row> = Pick<
  ReturnType<typeof useReportView<Row, string>>,
  'columns' | 'choice' | 'shown' | 'formats'
>
export type Formats = ReportView<unknown>['formats']

/*
 * Keeps the rule list in step with the chosen model, view and type and with the rule named in the
 * address, and carries out moves and status changes on its rows. The refs feed the query of
 * `usePages`, which loads through `listRows`; a change of tab or of the asked rule empties the
 * list and turns to page 1. A move is shown first and taken back on failure, whereas a status
 * change waits for the server and then reloads.
 */
import { ref, watch } from 'vue'
import { useRoute, useRouter } from 'vue-router'
import { reading, useAction } from '@/core/api'
import { onPull } from '@/core/bus'
import { toast } from '@/core/toast'
import { type CommissionModel, type CommissionRule, type RuleStatus, isModel } from '@/shared/commission/rule'
import { usePages } from '@/shared/lists/usePages'
import { askToExpire } from '../askToExpire'
import { type RuleRow, type RuleType, type View, sortOfDrop, withStatus } from './rows'
import { listExpiredRules, listRules, sortRule, updateRule } from './rules.api'
import { t } from './texts'

interface Query {
  model: CommissionModel
  view: View
  listType: RuleType
  rid?: string
  page_num: number
  page_size: number
}

/**
 * Copies each rule with its type, which the server's rules lack here; a missing list becomes an
 * empty one.
 */
const tagged = (rules: CommissionRule[] | undefined, type: RuleType): RuleRow[] =>
  (rules ?? []).map((rule) => ({ ...rule, type }))

/**
 * Running rules come without paging and with a total of 0. The default rules must stay in front,
 * because `sortOfDrop` counts on one at row 0 for cps and cpi.
 */
async function listRows({ model, view, listType, rid, ...page }: Query) {
  if (view === 'normal')
    return reading(await listRules(model, rid), ({ normal, special }) => ({
      data: [...tagged(normal, 'default'), ...tagged(special, 'special')],
      total_size: 0,
    }))
  // The server's word for the default type is "normal", which has nothing to do with the view of
  // that name.
  const type = listType === 'default' ? 'normal' : 'special'
  return reading(await listExpiredRules(model, { type, ...page }), ({ data, total_size }) => ({
    data: tagged(data, listType),
    total_size: Number(total_size ?? 0),
  }))
}

/** The rules of the open tab and view, and what is done to them in the list. */
export function useRules() {
  const route = useRoute()
  const router = useRouter()
  // Read from the address once, at setup; an unknown or absent model gives cps.
  const model = ref<CommissionModel>(isModel(route.query.norm_type) ? route.query.norm_type : 'cps')
  const view = ref<View>('normal')
  const listType = ref<RuleType>('default')

  const ruleAsked = () => (route.query.rid ? String(route.query.rid) : undefined)
  /** The one rule that another page asked for. */
  const rid = ref(ruleAsked())

  // Only cps can ask for expired default rules; the other models get the special ones whatever
  // `listType` says.
  const pages = usePages(listRows, () => ({
    model: model.value,
    view: view.value,
    listType: model.value === 'cps' ? listType.value : 'special',
    rid: rid.value,
  }))
  const { list, rows, load } = pages
  void load()
  onPull(load)

  // An open drawer has its rule from the rows: until it closes, they stay.
  watch(
    () => (route.query.id ? rid.value : ruleAsked()),
    (asked) => {
      // `show` clears `rid` before it changes the address, so this check stops a second load.
      if (asked === rid.value) return
      rid.value = asked
      void begin()
    },
  )
  // Other query fields are kept, and `replace` adds no history entry.
  const showAll = () => router.replace({ query: { ...route.query, rid: undefined } })

  /** The former rules go at once: under another tab, an edit would send the wrong model. */
  function begin() {
    list.data.value = list.failure.value = undefined
    return pages.turnTo(1)
  }

  async function show(next: { model?: CommissionModel; view?: View; listType?: RuleType }) {
    rid.value = undefined
    if (ruleAsked()) await showAll()
    model.value = next.model ?? model.value
    view.value = next.view ?? view.value
    // Unlike model and view, the type goes back to "default" unless it is named.
    listType.value = next.listType ?? 'default'
    await begin()
  }

  const sorting = useAction(sortRule)
  // No drop is allowed while a sort is being sent, so two moves can't overlap.
  const sortOf = (from: number, to: number) =>
    sorting.busy.value ? undefined : sortOfDrop(rows.value, from, to, model.value, view.value)

  async function move(from: number, to: number) {
    const [before, row, sort] = [list.data.value, rows.value[from], sortOf(from, to)]
    if (!before || !row || sort === undefined || from === to) return
    // `toSpliced` copies, so `before` stays intact for the way back. Moving row 3 to 1 turns 0 1 2
    // 3 4 into 0 3 1 2 4.
    const moved = { ...before, data: before.data.toSpliced(from, 1).toSpliced(to, 0, row) }
    list.data.value = moved
    const answer = await sorting.run(row.id, sort)
    if (answer?.ok) toast.success(answer.message || t('ALL_SUCCESS'))
    else if (list.data.value === moved) list.data.value = before
  }

  const updating = useAction(updateRule)
  async function setStatus(row: RuleRow, status: RuleStatus) {
    // Only expiry asks first; a rule without a name is announced by its id.
    if (status === 'expired' && !(await askToExpire(row.name || t('RULES_ONE', { id: row.id })))) return
    const answer = await updating.run({ id: row.id, ...withStatus(row, status) })
    if (!answer?.ok) return
    toast.success(answer.message || t('ALL_SUCCESS'))
    await load()
  }

  const canDrop = (from: number, to: number) => sortOf(from, to) !== undefined
  return { ...pages, model, view, listType, rid, show, showAll, canDrop, move, setStatus }
}

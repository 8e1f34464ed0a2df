/*
 * Searches a brand's partners page by page and turns what is picked into changes of the caller's
 * `choice` ref. A new word restarts the list, and a first page that comes without a word renews
 * the size of the set. That size decides whether "select all" stores the set by its tag or fetches
 * the partners and names them. Changing the tag empties the chosen partners but leaves campaigns
 * and groups.
 */
import { type Ref, computed, ref, watch } from 'vue'
import { sayFailure, useLoad } from '@/core/api'
import { type NewsletterRecipientPage, type Tag, searchRecipients } from '../newsletters.api'
import { type Choice, type RecipientEntry, partnerEntry } from '../recipients/choice'
import { isLastPage, useGrowingList } from '../useGrowingList'

/** From this many on, a set is sent as its name and not partner by partner. */
const WHOLE_FROM = 100

/** Whom a brand can write to, set by set, and what "select all" does to its choice. */
export function useRecipientSearch(choice: Ref<Choice>) {
  const word = ref('')
  const tag = ref<Tag>(choice.value.whole?.tag ?? 'all')
  /** Of the set itself, whatever is searched for. */
  const size = ref<number>()

  // Later pages send back the size and totals of the first one; without it the request asks for 20
  // rows and sends zero totals.
  const query = (page_num: number, former?: NewsletterRecipientPage) => ({
    word: word.value,
    tag_type: tag.value,
    page_num,
    page_size: former?.page_size ?? 20,
    total_size: former?.total_size ?? 0,
    total_page: former?.total_page ?? 0,
  })
  const list = useGrowingList<NewsletterRecipientPage>(
    (page_num, former) => searchRecipients(query(page_num, former)),
    ({ uid }) => uid,
    isLastPage,
  )
  watch(word, () => list.restart())
  watch(list.first, (page) => {
    if (word.value) return
    size.value = Number(page!.total_size)
    const { whole } = choice.value
    // A whole set that is already chosen takes the fresh total too, since its count is worked out
    // from this size.
    if (whole) choice.value = { ...choice.value, whole: { ...whole, size: size.value } }
  })

  const partners = computed(() => list.rows.value.map((row) => ({ ...row, ...partnerEntry(row) })))
  const entries = (type: 'campaign' | 'group') =>
    computed(() =>
      (list.first.value?.[type] ?? []).map(({ id, name }): RecipientEntry => ({
        type,
        id,
        recipient_name: name,
      })),
    )

  const marked = computed(() => {
    const { user, campaign, group } = choice.value
    return new Set([...user, ...campaign, ...group].map(({ type, id }) => `${type} ${id}`))
  })
  // With a whole set, `user` holds those left out, so the mark of a partner means the opposite: an
  // unmarked one gives false !== true and is chosen.
  const isChosen = ({ type, id }: RecipientEntry) =>
    marked.value.has(`${type} ${id}`) !== (type === 'user' && Boolean(choice.value.whole))
  const isAllChosen = computed(() => {
    const { whole, user } = choice.value
    // An unknown or zero size becomes Infinity, so partners chosen by name can't pass for a full
    // set before its size is known.
    return whole ? !user.length : user.length >= (size.value || Infinity) && partners.value.every(isChosen)
  })

  const choosePartners = (user: RecipientEntry[], whole?: Choice['whole']) =>
    (choice.value = { ...choice.value, user, whole })

  const everybody = useLoad(searchRecipients)
  async function chooseAll(isOn: boolean) {
    if (!isOn) return choosePartners([])
    // A size of 250 stores the tag alone, while 99 or a size not yet known goes on to fetch the
    // partners.
    if (size.value! >= WHOLE_FROM) return choosePartners([], { tag: tag.value, size: size.value! })
    const asked = tag.value
    const answer = await everybody.load({ ...query(1, list.first.value), select_all: 1 })
    // If the tag changed during the request, these partners belong to another set and are dropped.
    if (!answer || asked !== tag.value) return
    if (!answer.ok) return sayFailure(answer)
    choosePartners(answer.data.data.map(partnerEntry))
    if (!word.value) list.settle(answer.data.data)
  }

  function chooseTag(next: Tag) {
    choosePartners([])
    if (next === tag.value) return
    tag.value = next
    size.value = undefined
    // A restart alone keeps the old rows until its answer comes, so partners of the former set
    // would stay on show.
    list.settle([])
    void list.restart()
  }

  return {
    word,
    tag,
    size,
    list,
    partners,
    campaigns: entries('campaign'),
    groups: entries('group'),
    isChosen,
    isAllChosen,
    isChoosingAll: everybody.busy,
    chooseAll,
    chooseTag,
  }
}

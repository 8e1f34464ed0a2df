import type { MemberCall } from './actions'
import { daysAgo } from './dates'
import { csvFile, keepFile } from './files'
import { page } from './input'
import { refuse } from './refuse'
import { records } from './world'

interface ExportJob {
  id: number
  owner: string
  title: string
  /** Empty when it can't be prepared. */
  file: string
  started: number
  /** No longer being prepared. */
  ended: boolean
  opened: boolean
}

/** Files asked for in the last months: one couldn't be prepared, one hasn't been opened yet. */
const jobs = records('exports', (world, random): ExportJob[] => {
  const titles = ['Brands', 'Transactions', 'Performance', 'Product offers']
  const file = keepFile(csvFile('export.csv', [{ day: daysAgo(1).format('YYYY-MM-DD'), orders: 12 }]))
  return ['partner 18224', 'brand 11842'].flatMap((owner) =>
    Array.from({ length: 45 }, (_, nth) => ({
      id: world.newId(),
      owner,
      title: `${random.pick(titles)}, ${daysAgo(nth * 3 + 1).format('D MMM')}`,
      file: nth === 1 ? '' : file,
      started: daysAgo(nth * 3 + 1).valueOf(),
      ended: true,
      opened: nth > 0,
    })),
  )
})
const owner = (call: MemberCall) => ('brand' in call ? `brand ${call.brand.id}` : `partner ${call.me.uid}`)

/** A job ends when its list asks about it by id, so that tests needn't wait; or by itself after a while. */
function jobsOf(call: MemberCall, asked: number[] = []) {
  const own = call.world.get(jobs).filter((job) => job.owner === owner(call))
  for (const job of own) job.ended ||= asked.includes(job.id) || Date.now() - job.started > 20_000
  return own
}

/** Puts a file into the download centre of whoever asked, where it is "being prepared" at first. Without one it fails. */
export function startExport(call: MemberCall, title: string, file?: File) {
  call.world.get(jobs).unshift({
    id: call.world.newId(),
    owner: owner(call),
    title,
    file: file ? keepFile(file) : '',
    started: Date.now(),
    ended: false,
    opened: false,
  })
}

export const hasUnopened = (call: MemberCall) =>
  jobsOf(call).some((job) => job.ended && job.file && !job.opened)

const stateOf = ({ ended, file }: ExportJob) => {
  if (!ended) return { status: '0', status_text: 'being prepared', file: '' }
  return file
    ? { status: '2', status_text: 'ready', file }
    : { status: '3', status_text: 'not available: it could not be prepared', file }
}

export function listExports(call: MemberCall) {
  const ids = call.input.list('ids').map(Number)
  const own = jobsOf(call, ids)
  const asked = ids.length ? own.filter(({ id }) => ids.includes(id)) : own
  const { data, page_num, total_page } = page(asked, call.input)
  return {
    messages: data.map((job) => ({ id: job.id, title: job.title, object: stateOf(job) })),
    has_next: page_num < total_page,
    has_not_read: hasUnopened(call),
  }
}

const jobAsked = (call: MemberCall) =>
  jobsOf(call).find(({ id }) => id === call.input.number('id')) ?? refuse(1, 'This export no longer exists')

export function openExport(call: MemberCall) {
  jobAsked(call).opened = true
}

export function dropExports(call: MemberCall, which: 'one' | 'all') {
  const gone = which === 'all' ? jobsOf(call) : [jobAsked(call)]
  const all = call.world.get(jobs)
  all.splice(0, all.length, ...all.filter((job) => !gone.includes(job)))
}

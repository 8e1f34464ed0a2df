import type { MemberCall } from './actions'
import { keepFile } from './files'
import { page } from './input'
import { refuse } from './refuse'
import { records } from './world'

interface ExportJob {
  id: number
  owner: string
  title: string
  file: string
  started: number
  ready: boolean
  opened: boolean
}

const jobs = records('exports', (): ExportJob[] => [])
const owner = (call: MemberCall) => ('brand' in call ? `brand ${call.brand.id}` : `partner ${call.me.uid}`)
const jobsOf = (call: MemberCall) => call.world.get(jobs).filter((job) => job.owner === owner(call))

/** Puts a file into the download centre of whoever asked, where it is "being prepared" at first. */
export function startExport(call: MemberCall, title: string, file: File) {
  call.world.get(jobs).unshift({
    id: call.world.newId(),
    owner: owner(call),
    title,
    file: keepFile(file),
    started: Date.now(),
    ready: false,
    opened: false,
  })
}

export const hasUnopened = (call: MemberCall) => jobsOf(call).some((job) => job.ready && !job.opened)

/** A job gets ready when its list asks about it by id, so that tests needn't wait; or by itself after a while. */
export function listExports(call: MemberCall) {
  const ids = call.input.list('ids').map(Number)
  const own = jobsOf(call)
  for (const job of own) job.ready ||= ids.includes(job.id) || Date.now() - job.started > 20_000
  const asked = ids.length ? own.filter(({ id }) => ids.includes(id)) : own
  const { data, page_num, total_page } = page(asked, call.input)
  return {
    messages: data.map(({ id, title, file, ready }) => ({
      id,
      title,
      object: {
        status: ready ? '2' : '0',
        status_text: ready ? 'ready' : 'being prepared',
        file: ready ? file : '',
      },
    })),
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

import { randomUUID } from 'node:crypto'
import type { PlacedFault } from './faults'
import { randomFrom, type Random } from './random'

export type Mode = 'brand' | 'partner'

export interface Session {
  /** The brand that it acts for until it names another. */
  brand?: number
  mode: Mode
  /** The username. */
  user: string
}

export interface LoggedRequest {
  action: string
  method: string
  path: string
  headers: Record<string, string>
  input: Record<string, unknown>
  /** The answer's code, once there is one. */
  code?: number
  /** Why the local back end itself failed here: it lacks the action, or the action broke. */
  flaw?: string
}

export interface Letter {
  kind: 'mail' | 'text'
  to: string
  subject: string
  body: string
  link?: string
  code?: string
  at: number
}

interface State {
  name: string
  records: Map<string, unknown>
  sessions: Map<string, Session>
  faults: PlacedFault[]
  log: LoggedRequest[]
  letters: Letter[]
  lastId: number
}

export interface RecordSet<T> {
  name: string
  make: (world: World, random: Random) => T
}

/** A set of sample records. It is made when first asked for; what people then change in it stays. */
export const records = <T>(name: string, make: RecordSet<T>['make']): RecordSet<T> => ({ name, make })

/** One set of everything: its records, who is signed in, what was sent. Each browser test has its own. */
export class World {
  constructor(private readonly state: State) {}

  get name() {
    return this.state.name
  }
  get faults() {
    return this.state.faults
  }
  get log() {
    return this.state.log
  }
  get letters() {
    return this.state.letters.filter(({ at }) => at <= Date.now())
  }
  get sessions() {
    return this.state.sessions
  }

  get<T>(set: RecordSet<T>): T {
    const { records } = this.state
    if (!records.has(set.name)) records.set(set.name, set.make(this, randomFrom(set.name)))
    return records.get(set.name) as T
  }

  /** An id that no sample record has. */
  newId() {
    return ++this.state.lastId
  }

  signIn(session: Session) {
    const token = randomUUID().replaceAll('-', '')
    this.state.sessions.set(token, session)
    return token
  }

  /** "Sends" a mail; it is read on the start page, with `at` from that time on. */
  mail(to: string, letter: { subject: string; body: string; link?: string; code?: string; at?: number }) {
    this.state.letters.unshift({ kind: 'mail', to, at: Date.now(), ...letter })
  }

  text(to: string, letter: { body: string; code?: string }) {
    this.state.letters.unshift({ kind: 'text', to, subject: '', at: Date.now(), ...letter })
  }
}

// Kept outside the module, which is loaded anew after each edit.
const kept = globalThis as { sandboxWorlds?: Map<string, State> }
const worlds: Map<string, State> = (kept.sandboxWorlds ??= new Map())

export function worldNamed(name: string) {
  let state = worlds.get(name)
  if (!state) {
    state = {
      name,
      records: new Map(),
      sessions: new Map(),
      faults: [],
      log: [],
      letters: [],
      lastId: 900_000,
    }
    worlds.set(name, state)
  }
  return new World(state)
}

/** A socket brings nothing but its token. */
export function worldHolding(token: string) {
  const state = [...worlds.values()].find(({ sessions }) => sessions.has(token))
  return state && new World(state)
}

export const forgetWorld = (name: string) => worlds.delete(name)

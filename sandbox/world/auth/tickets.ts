import { randomUUID } from 'node:crypto'
import { records, type World } from '~sandbox/core'

/** Tokens of the ads console and hashes of confirmation mails; each is good once. */
const tickets = records('tickets', (): Record<string, { user: string; email?: string }> => ({}))

export function newTicket(world: World, user: string, email?: string) {
  const ticket = randomUUID()
  world.get(tickets)[ticket] = { user, email }
  return ticket
}

export function useTicket(world: World, ticket: string) {
  const all = world.get(tickets)
  const found = all[ticket]
  delete all[ticket]
  return found
}

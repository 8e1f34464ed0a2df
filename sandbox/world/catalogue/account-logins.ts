/*
 * Checks a sign-in name, address or password before it is taken over, and mails the link that
 * confirms a new address. Each check ends in `refuse` when it fails.
 */
import { partners, partnerUsers, refuse, type PartnerUser, type World } from '~sandbox/core'
import { newTicket } from '../auth/tickets'

/** Refuses a name or address that somebody else signs in with. */
export function checkLoginFree(world: World, name: string, email: string, own?: PartnerUser) {
  // `own` is left out by identity, so it has to be the very object from the records, not a copy.
  const others = world.get(partnerUsers).filter((user) => user !== own)
  const addresses = [...world.get(partners), ...others.flatMap(({ sub }) => sub ?? [])]
  if (others.some(({ uname }) => uname.toLowerCase() === name.toLowerCase()))
    refuse(1, 'This username is taken')
  if (addresses.some((one) => one.email.toLowerCase() === email.toLowerCase()))
    refuse(1, 'This e-mail address has an account')
}

/**
 * Leaves the user's own record alone: the new address is only tied to the name in the ticket.
 */
export function mailConfirmation(world: World, { uname }: PartnerUser, email: string) {
  world.mail(email, {
    subject: 'Confirm your e-mail address',
    body: `Open this link to make this the address of ${uname}.`,
    link: `/partner/change_email?mod=user&op=confirm_email&hash=${newTicket(world, uname, email)}`,
  })
}

/**
 * Hands the password back so that a caller can use the check as a value. Eight characters are
 * enough.
 */
export function checkedPassword(password: string, repeated: string) {
  if (password.length < 8) refuse(1, 'This password is too short')
  return password === repeated ? password : refuse(1, 'The two passwords differ')
}

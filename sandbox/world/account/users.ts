/*
 * Manages the further accounts that a main user opens for a group. No record describes a group: it
 * consists of the accounts that share at least one brand with the signed-in user. Adding, finding
 * and removing all pass checkMain first.
 */
import { brandUsers, now, refuse, type BrandCall, type BrandUser } from '~sandbox/core'

export const MOST_ACCOUNTS = 10

export const checkMain = ({ me }: BrandCall) =>
  me.is_main || refuse(1003, 'Only the main user manages accounts and brands')

/** The group's accounts beside its main users. */
export const groupUsers = ({ world, me }: BrandCall) =>
  world
    .get(brandUsers)
    .filter(({ is_main, brands }) => !is_main && brands.some((id) => me.brands.includes(id)))

/** Walmart sellers' plan has no further accounts. */
export const mayAddUser = (call: BrandCall) =>
  call.brand.special_type !== 'WALMART' && groupUsers(call).length < MOST_ACCOUNTS

/**
 * Hands the password back so that it can be checked in the middle of building an account: seven
 * characters are refused before anything is pushed, eight pass.
 */
export const soundPassword = (password: string) =>
  password.length < 8 ? refuse(1, 'This password is too short') : password

/**
 * `told` is spread last, so a caller can replace defaults such as the empty scopes.
 */
export function addUser(call: BrandCall, told: Pick<BrandUser, 'name' | 'brands'> & Partial<BrandUser>) {
  const { world, input } = call
  const uname = input.text('uname')
  checkMain(call)
  if (!mayAddUser(call)) refuse(1, 'Your plan allows no further account')
  if (!uname || !told.name) refuse(1, 'Name and username are needed')
  if (world.get(brandUsers).some((user) => user.uname === uname)) refuse(1, 'This username is taken')
  world.get(brandUsers).push({
    uid: world.newId(),
    uname,
    password: soundPassword(input.text('password')),
    email: `${uname}@mail.example`,
    area_code: '1',
    phone: '',
    is_main: false,
    scopes: [],
    created: now(),
    about: `Created by ${call.me.uname}`,
    ...told,
  })
}

export function userAsked(call: BrandCall, field: string) {
  checkMain(call)
  return (
    groupUsers(call).find(({ uid }) => uid === call.input.number(field)) ??
    refuse(1, 'This account does not exist')
  )
}

/**
 * userAsked refuses an unknown account before the splice. Without that, indexOf would give -1 and
 * splice would take the last account in the list.
 */
export function removeUser(call: BrandCall, field: string) {
  const all = call.world.get(brandUsers)
  all.splice(all.indexOf(userAsked(call, field)), 1)
}

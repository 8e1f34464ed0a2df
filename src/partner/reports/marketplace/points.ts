/*
 * Turns a chart point into the name and heading shown for it.
 */
import { inZone } from '@/core/dates'
import type { ChartPoint } from './marketplace.api'

/**
 * Null, undefined and empty text become a dash, while 0 stays "0".
 */
export const told = (value: string | number | undefined) => String(value ?? '') || '-'

/** Weeks and months keep the server's words. */
export function datePoint({ date }: ChartPoint) {
  const name = told(date)
  return { name, heading: /^\d{4}-\d\d-\d\d$/.test(name) ? inZone(name).format('MMM D, YYYY') : name }
}

export function sourcePoint({ uid1, uid2 }: ChartPoint) {
  const name = `UID1: ${told(uid1)}\nUID2: ${told(uid2)}`
  return { name, heading: name }
}

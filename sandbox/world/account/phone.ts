import { brand, records, refuse } from '~sandbox/core'
import { checkCode, numberOf } from '../auth/codes'

/** The users who have shown the code of the number that they want to give up. */
const leaving = records('leavingPhones', () => new Set<number>())

export const bindPhone = brand(({ world, me, input }) => {
  const given = { area_code: input.text('area_code'), phone: input.text('phone') }
  const isPresent = numberOf(given) === numberOf(me)
  if (me.phone && !isPresent && !world.get(leaving).has(me.uid))
    refuse(1, 'Confirm your present number first')
  checkCode(world, numberOf(given), input.text('code'))
  if (isPresent) return void world.get(leaving).add(me.uid)
  world.get(leaving).delete(me.uid)
  Object.assign(me, given)
})

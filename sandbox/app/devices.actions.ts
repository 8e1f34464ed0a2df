/*
 * Keeps which account gets the notifications of a phone, in a map of the world keyed by device
 * token. Registering overwrites the token's entry, so a phone on which another account registers
 * moves to that account.
 */
import { actions, both, records, refuse, type MemberCall } from '~sandbox/core'

interface Device {
  /** Whose notifications it gets. */
  owner: string
  platform: string
  app_version: string
  language: string
}

/** By device token: a phone belongs to one account at a time. */
const devices = records('devices', () => new Map<string, Device>())

/**
 * Mode is part of the owner, so a brand and a partner with the same uid stay apart: `brand 7` is
 * not `partner 7`.
 */
const ownerOf = ({ mode, me }: MemberCall) => `${mode} ${me.uid}`

export default actions({
  'user/device_register': both((call) => {
    const { world, input } = call
    if (!input.text('device_token') || !input.text('platform')) refuse(1, 'The device is not named')
    world.get(devices).set(input.text('device_token'), {
      owner: ownerOf(call),
      platform: input.text('platform'),
      app_version: input.text('app_version'),
      language: input.text('language'),
    })
  }),

  'user/device_unregister': both((call) => {
    const token = call.input.text('device_token')
    const known = call.world.get(devices)
    // An unknown token gives undefined, which equals no owner, so it is refused like somebody
    // else's device.
    if (known.get(token)?.owner !== ownerOf(call)) refuse(1, 'This device is not yours')
    known.delete(token)
  }),
})

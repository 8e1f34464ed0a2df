/*
 * Pins down how channel addresses are recognised, matched to a network or store, and normalised.
 */
import { expect, it } from 'vitest'
import {
  checkNetworkAddress,
  isAppAddress,
  isWebAddress,
  lowerCaseHost,
  networksIn,
  storeAddress,
} from './channels'

it.each([
  ['https://porch.example/notes?page=2', true],
  ['http://Porch.example', true],
  ['porch.example', false],
  ['HTTPS://PORCH.EXAMPLE', false],
  ['https://localhost', false],
  ['https://127.0.0.1', false],
  ['https://my porch.example', false],
])('a website: %s is %s', (address, expected) => {
  expect(isWebAddress(address)).toBe(expected)
})

// The name must follow "/" or "." and be followed by a dot, so "/facebook" at the end of a path
// doesn't count. In netflix.com the "x.com" follows an "i", hence the mismatch.
it.each([
  ['facebook', 'https://www.facebook.com/porch', 'fits'],
  ['facebook', 'https://facebook.com/porch', 'fits'],
  ['facebook', 'https://porch.example/facebook', 'mismatch'],
  ['facebook', 'facebook.com/porch', 'wrong'],
  ['twitter', 'https://x.com/porch', 'fits'],
  ['twitter', 'https://mobile.twitter.com/porch', 'fits'],
  ['twitter', 'https://netflix.com/porch', 'mismatch'],
])('an account on %s: %s %s', (network, address, expected) => {
  expect(checkNetworkAddress(address, network)).toBe(expected)
})

// The store's bare address is refused because something must follow it, and text before it because
// the match is at the start.
it.each([
  ['ios', `${storeAddress.ios}us/app/porch/id15`, true],
  ['ios', storeAddress.ios, false],
  ['ios', `${storeAddress.android}details?id=porch`, false],
  ['ios', `My app: ${storeAddress.ios}us/app/porch/id15`, false],
  ['android', `${storeAddress.android}details?id=com.Porch`, true],
  ['android', 'https://play.google.com/store/books/porch', false],
] as const)('an app for %s: %s is %s', (platform, address, expected) => {
  expect(isAppAddress(address, platform)).toBe(expected)
})

// Lower-casing stops at the first slash after the host.
it('keeps the capitals of an app id', () => {
  expect(lowerCaseHost('HTTPS://Play.Google.com/store/apps/details?id=com.Porch.Notes')).toBe(
    'https://play.google.com/store/apps/details?id=com.Porch.Notes',
  )
})

it('finds the networks that an address names, in a fixed order', () => {
  // Names count in the path as well as in the host, and the order is that of the list, not of the
  // address.
  expect(networksIn('https://Instagram.example/my-facebook')).toEqual(['facebook', 'instagram'])
  expect(networksIn('https://porch.example')).toEqual([])
})

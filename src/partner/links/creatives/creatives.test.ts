/*
 * Checks the link field helpers and the joining of an answer into rows, without any request.
 */
import { expect, it } from 'vitest'
import { type LinkCreative, toRows } from './creatives.api'
import { decodedTarget, siteIdOf } from './linkFields'

// In the last case '%' is followed by '-o', which `decodeURIComponent` throws on, so the text
// comes back as it was sent.
it.each([
  [siteIdOf('QX00001234'), 1234],
  [siteIdOf('QX123456789'), 123_456_789],
  [decodedTarget('https%3A%2F%2Fa.example%2F%3Fq%3D1'), 'https://a.example/?q=1'],
  [decodedTarget('https://a.example/50%-off'), 'https://a.example/50%-off'],
])('asks for a link with %s', (field, expected) => {
  expect(field).toBe(expected)
})

// The lookups have entries for `mid` 1 alone, so both creatives of `mid` 2 count as not joined and
// have no channels, yet each keeps its own picture or none.
it('gives each creative its own first picture, and each channel once', () => {
  const creative = (mid: number, ...pictures: string[]) =>
    ({ mid, images: pictures.map((image_url) => ({ image_url })) }) as LinkCreative
  const channel = { medium_id: 'QX00000001', title: 'Blog' }
  const rows = toRows({
    list: [creative(1, 'a', 'b'), creative(2), creative(2, 'c')],
    total: 3,
    adoptMap: { 1: 1 },
    applySiteList: { 1: [channel, channel] },
  })
  expect(rows.map(({ image_url, isJoined, channels }) => [image_url, isJoined, channels.length])).toEqual([
    ['a', true, 1],
    [undefined, false, 0],
    ['c', false, 0],
  ])
})

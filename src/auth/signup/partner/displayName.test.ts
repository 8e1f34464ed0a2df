import { expect, it } from 'vitest'
import { CHANNEL } from '@/shared/channels/channels'
import { suggestName } from './displayName'

const { website, social, app } = CHANNEL

it.each([
  [website, 'https://www.porch.example/notes', 'porch'],
  [website, 'notes.Porch.example', 'notes.porch'],
  [website, 'http://localhost', 'localhost'],
  [website, 'https://', ''],
  [website, '', ''],
  [social, 'https://tiktok.example/@Porch.Notes/video/7', 'Porch.Notes'],
  [social, 'https://facebook.example/pages/Porch%20Notes/', 'Porch Notes'],
  [social, 'https://facebook.example/100%', '100%'],
  [social, 'https://facebook.example/', ''],
  [app, 'https://apps.apple.com/us/app/porch-notes/id15', 'porch-notes'],
  [app, 'https://apps.apple.com/us/app/porch-notes', ''],
  [app, 'https://play.google.com/store/apps/details?id=com.Porch', 'com.Porch'],
  [app, 'https://play.google.com/store/apps/details', ''],
])('%s at %s: "%s"', (channelType, address, expected) => {
  expect(suggestName(channelType, address)).toBe(expected)
})

import { CHANNEL, type ChannelType } from '@/shared/channels/channels'

function read(address: string) {
  const whole = /^https?:\/\//i.test(address) ? address : `https://${address}`
  return URL.canParse(whole) ? new URL(whole) : undefined
}

function decoded(text: string) {
  try {
    return decodeURIComponent(text)
  } catch {
    return text
  }
}

function fromHost({ hostname }: URL) {
  const parts = hostname
    .replace(/^www\./, '')
    .split('.')
    .filter(Boolean)
  return (parts.length > 1 ? parts.slice(0, -1) : parts).join('.')
}

function fromProfile({ pathname }: URL) {
  const parts = pathname.split('/').filter(Boolean)
  const name = parts.find((part) => part.startsWith('@')) ?? parts.at(-1) ?? ''
  return decoded(name.replace(/^@/, ''))
}

function fromStore({ hostname, pathname, searchParams }: URL) {
  if (hostname === 'play.google.com') return searchParams.get('id') ?? ''
  const name = hostname === 'apps.apple.com' && /\/app\/([^/]+)\//i.exec(pathname)?.[1]
  return name ? decoded(name) : ''
}

/** What a partner might be called, going by the address of the first channel; empty when it tells nothing. */
export function suggestName(channelType: ChannelType, address: string) {
  const url = address ? read(address) : undefined
  if (!url) return ''
  return { [CHANNEL.website]: fromHost, [CHANNEL.social]: fromProfile, [CHANNEL.app]: fromStore }[
    channelType
  ](url)
}

import { records } from '~sandbox/core'

/** The access tokens that were handed out, each with the brand user bound to it. */
export const wechatTokens = records(
  'wechatTokens',
  () => new Map<string, { uname?: string }>([['sample', { uname: 'felix' }]]),
)

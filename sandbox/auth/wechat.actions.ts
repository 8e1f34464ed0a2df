/*
 * Plays both halves of a sign-in by code. The authorize page puts a fresh code on the return
 * address, and the exchange trades that code for an access token, stored with an empty entry in
 * wechatTokens.
 */
import { randomUUID } from 'node:crypto'
import type { AccessToken } from '@/auth/wechat/wechat'
import { actions, open, records, refuse } from '~sandbox/core'
import { allowing, outsidePage } from '~sandbox/world/auth/outsidePage'
import { wechatTokens } from '~sandbox/world/auth/wechat.records'

const codes = records('wechatCodes', () => new Set<string>())

export default actions({
  /** WeChat's own page; it sends people back with a code that is good once. */
  'wechat/connect/oauth2/authorize': open(({ world, input }) => {
    const code = randomUUID()
    world.get(codes).add(code)
    const back = new URL(input.text('redirect_uri'))
    back.searchParams.set('code', code)
    back.searchParams.set('state', input.text('state'))
    return outsidePage('WeChat', 'Let Quillanderix know who you are?', allowing(back.href))
  }),

  'wechat_api/exchange_token': open<AccessToken>(({ world, input }) => {
    // Set.delete removes the code and tells whether it was there, so a second exchange is refused.
    if (!world.get(codes).delete(input.text('code'))) refuse(40029, '授权码无效')
    const access_token = randomUUID()
    world.get(wechatTokens).set(access_token, {})
    return { access_token, expires_in: 7200 }
  }),
})

/*
 * Offers two sandbox happenings as labelled addresses; tokens.actions.ts holds the handlers behind
 * both.
 */
import type { Entrances } from '~sandbox/core'

export default (() => ({
  'Let something happen': {
    'The waiting coupon tokens are approved': '/a/outside/approve_coupon_tokens',
    'Marta gets twelve more channels, each with its tokens': '/a/outside/add_channels',
  },
})) satisfies Entrances

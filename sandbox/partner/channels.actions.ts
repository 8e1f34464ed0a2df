import { actions, channels, partner } from '~sandbox/core'

export default actions({
  'channel/list': partner<{ list: { status: number }[] }>(({ partner, world }) => ({
    list: world.get(channels).filter(({ uid }) => uid === partner.uid),
    verify_list: [],
    can_add: true,
    is_tm_bidding: false,
  })),
})

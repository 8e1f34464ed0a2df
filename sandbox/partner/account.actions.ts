/*
 * Gives the partner's pages their account data and the counts of open invitations. Most of
 * userInfo describes the partner as a whole, so a sub-user gets the same values, while the
 * sub-user and two-factor fields come from the user who is logged in. The invitation counts are
 * taken anew from the records at each call: relations still to be answered, pending placements,
 * and proposals in the state Invited whose campaign is ongoing.
 */
import type { PartnerUserInfo } from '@/core/session/records'
import type { InvitationCounts } from '@/shared/global/usePartnerGlobal'
import { actions, brands, channels, partner, partnerUsers, relations } from '~sandbox/core'
import { isOngoing } from '~sandbox/world/campaigns/campaigns.records'
import { proposalsIn } from '~sandbox/world/campaigns/moves'
import { campaignOf } from '~sandbox/world/campaigns/proposals'
import { placements } from '~sandbox/world/catalogue/placements.records'
import { hasTracker } from '~sandbox/world/clicktracker/pools.records'
import { payoutsOf } from '~sandbox/world/earnings/payouts.records'

export default actions({
  'user/userInfo': partner<PartnerUserInfo>(({ me, partner, world }) => {
    // Without onlyBrands the test is undefined for each brand, so the list is empty, and so is the
    // whitelist made from it.
    const open = world.get(brands).filter(({ id }) => partner.onlyBrands?.includes(id))
    // An empty onlyBrands list still counts as restricted, because only a missing one makes the
    // account free.
    const isFree = partner.onlyBrands ? 0 : 1
    // uname is that of the main user, the one without sub, even when a sub-user asks; the
    // sub-user's own name is inside sub_user. That field stays undefined for the main user.
    return {
      uid: partner.uid,
      uname: world.get(partnerUsers).find(({ uid, sub }) => uid === partner.uid && !sub)?.uname,
      logo: partner.avatar,
      email: partner.email,
      nickname: partner.name,
      first_name: partner.first_name,
      last_name: partner.last_name,
      is_sub_user: Boolean(me.sub),
      sub_user: me.sub && { ...me.sub, uname: me.uname },
      payment_currency_list: partner.onlyBrands ? [] : ['USD', 'EUR', 'GBP'],
      is_view_monthly: isFree,
      is_view_coupon_deal: isFree,
      is_no_encrypt_track: isFree,
      can_send_forget_email: payoutsOf({ world, partner }).mailsLeft > 0,
      tfa_enabled: me.tfa ? 1 : 0,
      is_feature_restricted: Boolean(partner.onlyBrands),
      feature_restricted_whitelist_mids: Object.fromEntries(open.map(({ id, m_id }) => [id, m_id])),
      clicktracker_enabled: hasTracker(partner),
      show_walmart_affiliate_vantor: partner.uid === 18224,
      show_walmart_attribution_notice: me.isInformed ? 1 : 0,
      reg_referer_host: '',
      account_level_collaboration: partner.kind === 'influencer',
      allChannels: world.get(channels).filter(({ uid }) => uid === partner.uid),
    }
  }),

  'user/public_notice': partner<InvitationCounts>(({ partner, world }) => ({
    adv_invitation: world
      .get(relations)
      .filter(({ uid, invited, status }) => uid === partner.uid && invited && status === 'verifing').length,
    deal_site_invitation: world
      .get(placements)
      .filter(({ uid, status }) => uid === partner.uid && status === 'pending').length,
    inf_campaign_invitation: proposalsIn(world).filter(
      (one) => one.uid === partner.uid && one.status === 'Invited' && isOngoing(campaignOf(world, one)),
    ).length,
  })),
})

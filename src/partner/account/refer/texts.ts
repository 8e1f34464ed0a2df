import { defineTexts } from '@/core/i18n/texts'

/** Partners see English only. */
export const t = defineTexts({
  ALL_COPY_SUCCESS2: 'Copied',
  COMMON_MESSAGE_KEY5: 'It could not be copied',
  REFER_A_FRIEND: 'Refer a friend',
  REFER_FRIEND_NONE: 'Nobody has signed up through your links yet',
  REFER_FRIEND_TABLE_TH1: 'Signed up',
  REFER_FRIEND_TABLE_TH2: 'Name',
  REFER_FRIEND_TEXT1:
    'Quillanderix Referral Reward is coming soon. For now, use the referral link below to refer your friends to join Quillanderix!',
  REFER_FRIEND_TEXT2: 'Link for publishers',
  REFER_FRIEND_TEXT3: 'Link for influencers',
  REFER_FRIEND_TITLE: 'Who came through you',
})

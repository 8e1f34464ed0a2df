/*
 * Answers a brand's requests about influencers: people already invited, one person's detail,
 * platforms, performance and commission, the preview of an invitation, and the older profile. The
 * handlers for a single person start from personAsked, which turns the request into a partner with
 * its accounts, and shape their answer from that. The preview starts from everyone instead and
 * regroups channel entries by partner. An account pairs a channel with a relation that may be
 * missing, and the handlers treat a missing relation as a channel the brand has no tie with yet.
 */
import { groupBy, mapValues, sumBy } from 'es-toolkit'
import type {
  getCommission,
  getInfluencer,
  getPerformance,
  getPlatforms,
  previewInvitation,
} from '@/brand/partners/influencers/influencers.api'
import { normalizeDetailText } from '@/brand/partners/cells/wording'
import type { getProfile } from '@/brand/partners/legacy/legacy.api'
import { actions, brand } from '~sandbox/core'
import { relationshipsOf } from '~sandbox/world/campaigns/proposals'
import { applicationId, channelRow, everyone, statusOf } from '~sandbox/world/partners/partners'
import { contactsWith } from '~sandbox/world/influencers/contacts'
import { hashtagsOf, mediaKitOf, postsOf, rulesFor, trafficOf } from '~sandbox/world/influencers/insights'
import { listPeople } from '~sandbox/world/influencers/lists'
import { byPartner, having, latest, personAsked } from '~sandbox/world/influencers/people'
import { averagesOf, legacyCard, personBasics, socialAccounts } from '~sandbox/world/influencers/rows'

export default actions({
  'invited/search': brand<unknown>((call) => listPeople(call, true)),

  'medium/influencer_detail': brand<typeof getInfluencer>((call) => {
    const person = personAsked(call)
    // One joined account is enough to make the person a member. The e-mail address below also
    // needs a program_status above 0; otherwise false is spread, which adds no key, so the field
    // is absent and not empty.
    const isMember = having(person, 'joined').length > 0
    return {
      ...personBasics(call, person),
      is_joined: isMember,
      media_kit: mediaKitOf(call, person.partner),
      ...(isMember && call.brand.program_status > 0 && { email: person.partner.email }),
      apply_list: having(person, 'new_partners').map((entry) => {
        // The relation! reads below need every entry from having(person, 'new_partners') to carry
        // a relation; one without it would throw.
        const { channel, relation } = entry
        const { tag_name, category_ratio } = channelRow(call, entry)
        // The person is copied with this entry as the sole account, so the averages are those of
        // one channel. The performance handler passes the whole person to get them over all
        // accounts.
        const { avg_likes, avg_comments, recent_posts } = averagesOf(call, { ...person, accounts: [entry] })
        return {
          site_id: channel.id,
          title: channel.title,
          logo: channel.pic,
          platform: channel.c_name.toLowerCase(),
          platform_icon: true,
          fans: channel.followers,
          likes: avg_likes,
          comments: avg_comments,
          contents: postsOf(call, channel).length,
          latest_posts: recent_posts,
          tag_name,
          vertical: category_ratio[0]?.name,
          apply_reason: relation!.message,
          created_time: relation!.updated,
        }
      }),
    }
  }),
  'medium/influencer_platform': brand<typeof getPlatforms>((call) => ({
    platforms: mapValues(
      groupBy(personAsked(call).accounts, ({ channel }) => channel.c_name.toLowerCase() || 'website'),
      (accounts) =>
        accounts.map(({ channel, relation }) => ({
          id: channel.id,
          title: channel.title,
          avatar: channel.pic,
          host: channel.host,
          fans: channel.followers,
          contents: postsOf(call, channel).length,
          relationship_status: statusOf(relation),
          relationship_time: relation?.updated,
          recent_posts: postsOf(call, channel),
        })),
    ),
  })),
  'medium/influencer_performance': brand<typeof getPerformance>((call) => {
    const person = personAsked(call)
    const { avg_likes, avg_comments } = averagesOf(call, person)
    return {
      avg_likes,
      avg_comments,
      total_followers: sumBy(person.accounts, ({ channel }) => channel.followers),
    }
  }),
  'medium/influencer_commission': brand<typeof getCommission>((call) => ({
    commission_rules: rulesFor(call, personAsked(call).accounts),
  })),

  'discovery/invite_preview_influencer': brand<typeof previewInvitation>((call) => {
    // includes compares strictly, so the uid is turned into text to match the listed ones. The
    // result holds channel entries, not people: a chosen partner with three channels gives three.
    const entries = everyone(call).filter(({ partner }) =>
      call.input.list('uids').includes(String(partner.uid)),
    )
    // People are counted, and their channels listed.
    const people = [...byPartner(entries).values()]
    // One channel without a relation makes a person count as fresh; already invited means that
    // every channel has one. With three people chosen, one related on both channels, one on one of
    // two and one on none, fresh is 2 and already invited is 1.
    const fresh = people.filter((accounts) => accounts.some(({ relation }) => !relation)).length
    return {
      selected_count: people.length,
      already_invited_count: people.length - fresh,
      will_invite_count: fresh,
      channels: entries.map(({ channel, relation }) => ({
        site_id: channel.id,
        name: channel.title,
        avatar: channel.pic,
        platform: channel.c_name,
        relationship_status: statusOf(relation),
      })),
    }
  }),

  'medium/detail2': brand<typeof getProfile>((call) => {
    const person = personAsked(call)
    const { partner, accounts } = person
    const card = legacyCard(call, person)
    // Keeping just the entries with a relation is what lets relationship_history read relation!
    // further down.
    const related = accounts.filter(({ relation }) => relation)
    const waiting = having(person, 'new_partners')
    // Without a waiting entry that matches apply_id, application is undefined and so is
    // apply_info. With one, the reason and time are from that entry, while channel_list still
    // shows all waiting channels.
    const application = waiting.find((entry) => applicationId(call, entry) === call.input.number('apply_id'))
    // Shared by channel_all_list and apply_info, so both describe a channel with the same fields.
    // The first of its promotional methods serves as the main one.
    const channelOf = (entry: (typeof accounts)[number]) => {
      const { id, title, host, c_name, property_type } = entry.channel
      return {
        id,
        title,
        host,
        c_name,
        property_type,
        promotional_method: channelRow(call, entry).promotion_method_list,
      }
    }
    // The first account's channel stands for the whole person. A partner without accounts leaves
    // traffic undefined, and global_analyses with it.
    const traffic = accounts[0] && trafficOf(accounts[0].channel)
    // The bio falls back to the normalized details when it is empty as well as when it is missing.
    // Category ids are just positions in the list, counted from 0.
    return {
      ...card,
      bio: partner.bio || normalizeDetailText(personBasics(call, person).details),
      category_list: card.category_list?.map((en_title, id) => ({ id, en_title })),
      keyword_list: accounts.flatMap(({ channel }) => channel.tags ?? []),
      language_list: [partner.country === 'DE' ? 'German' : 'English'],
      hashtags: hashtagsOf(card.category_list ?? []),
      media_kit: mediaKitOf(call, partner),
      social_channel_list: socialAccounts(person).map((channel) => ({
        site_id: channel.id,
        site_type: channel.c_name,
        fans: channel.followers,
        host: channel.host,
        content_list: postsOf(call, channel),
      })),
      channel_all_list: accounts.map((entry) => ({
        ...channelOf(entry),
        channel_name: entry.channel.title,
        logo: entry.channel.pic,
        associate_tags: channelRow(call, entry).tag_name,
        content: entry.channel.description,
        main_promotional_method: channelOf(entry).promotional_method[0],
        isdefault: String(entry.channel.isdefault),
        status: entry.relation?.status,
        verify_type: entry.relation?.invited ? 'invite' : 'apply',
        updated_time: entry.relation?.updated,
      })),
      commission_rule_list: rulesFor(call, accounts),
      contact_history: contactsWith(call, partner.uid),
      relationship_history: [
        ...related.map((entry) => {
          // Built anew for each entry because the label for 'verifing' depends on who began: with
          // invited set it reads 'Invited', otherwise 'Applied', in step with verify_type above.
          // The keys must match the status values letter for letter, or the label becomes
          // undefined.
          const status = {
            adopt: 'Approved',
            refuse: 'Declined',
            terminated: 'Terminated',
            verifing: entry.relation!.invited ? 'Invited' : 'Applied',
          }[entry.relation!.status]
          return {
            name: entry.channel.title,
            status,
            history: [{ content: `<b>${status}</b>`, created_time: latest([entry]) }],
          }
        }),
        ...relationshipsOf(call, partner.uid),
      ],
      apply_info: application && {
        apply_reason: application.relation!.message,
        created_time: latest([application]),
        channel_list: waiting.map(channelOf),
      },
      global_analyses: traffic && {
        general_data: {
          global_rank: { rank: traffic.global_rank },
          category_rank: { rank: traffic.category_rank },
          engagments: { visits: traffic.visits },
          estimated_monthly_visits: traffic.estimated_monthly_visits,
          top_country_shares: traffic.top_country_shares,
        },
        demographics_age: traffic.age,
        demographics_gender: traffic.gender,
      },
    }
  }),
})

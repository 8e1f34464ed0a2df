/*
 * Shapes a person into the rows that the screens read. `personBasics` gathers the fields that both
 * shapes share, and `influencerRow` and `legacyCard` each add their own. Facts that belong to a
 * channel, such as categories and badges, come from the one channel that `mainRow` picks. Times
 * are taken from the relations through `latest`, over the entries of the list or over the accounts
 * with one status.
 */
import { meanBy } from 'es-toolkit'
import type { InfluencerRecord } from '@/brand/partners/influencers/records'
import type { LegacyPartnerCard } from '@/brand/partners/legacy/legacy.api'
import type { BrandCall } from '~sandbox/core'
import { countries } from '~sandbox/core/lists'
import { applicationId, channelRow, invitation, statusOf } from '../partners/partners'
import { blankProfile } from '../partners/partners.records'
import { postsOf } from './insights'
import { follows, having, latest, ownStatus, type Person } from './people'

export const socialAccounts = ({ accounts }: Person) =>
  accounts.map(({ channel }) => channel).filter(({ property_type }) => property_type === 'SOCIAL_NETWORK')

/** What is told of a person is what is known of a channel that has joined, or else of the first. */
function mainRow(call: BrandCall, person: Person) {
  // A joined channel is preferred to the first one; `main` is undefined only for a person without
  // accounts.
  const main = having(person, 'joined')[0] ?? person.accounts[0]
  // Stands in for the fields that are read from a row but not counted on in a blank profile, so
  // that a person without accounts still gets a complete one.
  const unknown = { logo: '', promotion_method_list: [], mpg_id: undefined, group_name: undefined }
  return main ? channelRow(call, main) : { ...blankProfile(0), ...unknown }
}

export function averagesOf(call: BrandCall, { accounts }: Person) {
  const posts = accounts.flatMap(({ channel }) => postsOf(call, channel))
  // The mean of no posts is NaN, which `|| 0` turns into 0. Likes of 10 and 15 give 12.5, rounded
  // to 13.
  const mean = (field: 'likes' | 'comments') => Math.round(meanBy(posts, (post) => Number(post[field]))) || 0
  // The averages cover the posts of all channels. The four recent ones come from the first channel
  // that has posts, since a channel gives either six or none.
  return { avg_likes: mean('likes'), avg_comments: mean('comments'), recent_posts: posts.slice(0, 4) }
}

export function personBasics(call: BrandCall, person: Person) {
  const { partner, entries } = person
  const { category_ratio, tag_name, hot_tags, details, mpg_id, group_name } = mainRow(call, person)
  // `relationship_time` and `invite_time` look only at the entries that put the person into the
  // list, not at all accounts. As text, a missing time reads `0`.
  return {
    uid: partner.uid,
    nickname: partner.name,
    uname: partner.first_name.toLowerCase(),
    avatar: partner.avatar ?? '',
    country: countries.find(({ code }) => code === partner.country)?.name_en ?? '',
    vertical: category_ratio.map(({ name }) => name).join(','),
    tag_name,
    hot_tags,
    details,
    mpg_id,
    group_name,
    is_follow: follows(call, partner.uid) ? 1 : 0,
    relationship_status: ownStatus(person),
    relationship_time: String(latest(entries)),
    invite_time: String(latest(entries)),
    invitation: entries.flatMap((entry) => (entry.relation?.invited ? invitation(call, entry) : [])),
  }
}

/**
 * `joined_time` is `0` throughout the list of applications, even for a person who has already
 * joined with another channel. The other times are `0` when no account has that status, and
 * `removed_time` belongs to the blocked ones.
 */
export const influencerRow = (call: BrandCall, person: Person): InfluencerRecord => ({
  ...personBasics(call, person),
  joined_time:
    call.input.text('list_type') === 'new_partners' ? '0' : String(latest(having(person, 'joined'))),
  declined_time: String(latest(having(person, 'declined'))),
  removed_time: String(latest(having(person, 'blocked'))),
  last_30d_data: averagesOf(call, person),
  platforms: person.accounts.map(({ channel, relation }) => ({
    site_id: channel.id,
    platform: channel.c_name.toLowerCase(),
    host: channel.host,
    fans: channel.followers,
    relationship_status: statusOf(relation),
  })),
})

/** For the older screens. In the list of applications a card stands for one of them. */
export function legacyCard(call: BrandCall, person: Person): LegacyPartnerCard {
  const { partner, accounts } = person
  // Only the first entry is read. For applications `listPeople` has already split the person, so
  // this is the one that the card stands for; elsewhere it may be undefined, and then `status` is
  // too.
  const [entry] = person.entries
  const { promotion_method_list, target_region_ratio, category_ratio, logo, tag_name } = mainRow(call, person)
  // `tag_name` is left out of this list because the card gives that name to something else: it
  // holds `New` or nothing, while the tags of the channel go to `associate_tags`.
  const { uid, nickname, uname, avatar, country, mpg_id, is_follow, invite_time, invitation, hot_tags } =
    personBasics(call, person)
  // The `apply_` fields are added only for the list of applications, where spreading `false`
  // otherwise adds nothing. Their `!` needs an entry with a relation, which a card outside that
  // list may lack.
  return {
    uid,
    nickname,
    uname,
    avatar,
    country,
    mpg_id,
    is_follow,
    invite_time,
    invitation,
    logo,
    tag_name: hot_tags.includes('new') ? 'New' : '',
    associate_tags: tag_name,
    atype: partner.kind === 'influencer' ? '2' : '1',
    status: entry?.relation?.status,
    default_channel_type: accounts[0]?.channel.property_type,
    channel_type_list: [...new Set(accounts.map(({ channel }) => channel.property_type))],
    method_list: promotion_method_list,
    promotion_method: promotion_method_list.join(', '),
    social_channel_list: socialAccounts(person).map(({ id, c_name, followers, host }) => ({
      site_id: id,
      site_type: c_name,
      fans: followers,
      host,
    })),
    customer_reach_list: target_region_ratio.map(({ name }) => name),
    category_list: category_ratio.map(({ name }) => name),
    ...(call.input.text('list_type') === 'new_partners' && {
      apply_id: applicationId(call, entry!),
      apply_reason: entry!.relation!.message,
      apply_time: entry!.relation!.updated,
    }),
  }
}

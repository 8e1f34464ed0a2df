/*
 * Answers the request for a list of influencers or other partners. `listPeople` takes the named
 * list from `peopleListed`, keeps the people who pass the filters and sorts them by their latest
 * change. It then either starts an export of all of them or returns one page. The request method
 * decides the shape of the rows: `legacyCard` for the older screens and `influencerRow` for the
 * others.
 */
import { csvFile, page, refuse, startExport, type BrandCall } from '~sandbox/core'
import { ongoingCampaigns } from '../campaigns/campaigns.records'
import { AT_WORK, namesOf, proposalsOf } from '../campaigns/moves'
import { fitsFilter } from '../partners/partner-filters'
import { channelRow } from '../partners/partners'
import { follows, latest, ownStatus, peopleListed, type Person } from './people'
import { influencerRow, legacyCard } from './rows'

/**
 * The order matters, since a filter knows a badge by its place counted from 1: `popular` is 2. A
 * badge that is not listed becomes 0.
 */
const badges = ['top_performer', 'popular', 'new']

const standings: Record<string, string> = { Invited: 'invited', Declined: 'declined', Relationship: 'joined' }

/** What a person is to each running campaign, as the filter names it. Who still works on a proposal is active too. */
const campaignStandings = ({ world, brand }: BrandCall, uid: number) =>
  ongoingCampaigns(world, brand.id).flatMap((campaign) => {
    const own = proposalsOf(world, campaign).filter((one) => one.uid === uid)
    // An application still open gives one name, and a proposal in work gives two, so either filter
    // finds it. A relation without an entry in `standings` gives none.
    const names = own.flatMap((one) => {
      if (one.status === 'Applied') return 'new_partners'
      return AT_WORK.includes(one.status) ? ['joined', 'active'] : (standings[namesOf(one).relation!] ?? [])
    })
    // `not_invited` stands only for a campaign in which the person has no proposal, as in
    // `12:not_invited` for campaign 12. Proposals that yield no name leave the campaign out
    // altogether.
    return (own.length ? names : ['not_invited']).map((name) => `${campaign.fields.id}:${name}`)
  })

/** What filters find a person by. */
export function personValues(call: BrandCall, { partner, accounts }: Person) {
  // A function, as are the values below, so that a row is worked out only when a filter asks for
  // it. It needs at least one account, which the people from `peopleListed` have.
  const row = () => channelRow(call, accounts[0]!)
  return {
    vertical: () =>
      accounts.flatMap((entry) => channelRow(call, entry).category_ratio.map(({ name }) => name)),
    country: () => [partner.country],
    customer_reach: () => row().target_region_ratio.map(({ code }) => code),
    platforms: () =>
      accounts.map(({ channel: { property_type, c_name } }) =>
        property_type === 'MOBILE' ? 'App' : c_name || 'Website',
      ),
    tag_id: () => row().hot_tags.map((badge) => badges.indexOf(badge) + 1),
    follow_status: () => [follows(call, partner.uid) ? 'followed' : 'not_followed'],
    campaign_status: () => campaignStandings(call, partner.uid),
  }
}

function fits(call: BrandCall, person: Person) {
  const { partner, entries } = person
  const own = personValues(call, person)
  // One fitting entry is enough to keep the person. An entry without a relation passes with no
  // look at the filters other than the keyword.
  return (
    call.input.finds('keyword', partner.name, partner.uid) &&
    entries.some((entry) => !entry.relation || fitsFilter(call, entry, own))
  )
}

/** The list of influencers asks by POST; the older screens ask by GET, for people of both kinds. */
export function listPeople(call: BrandCall, isOfInvited: boolean) {
  const { input, request } = call
  const lists = peopleListed(call)
  const type = input.text('list_type') as keyof typeof lists
  // `all`, `await` and `join` belong to one kind of caller and the remaining lists to the other;
  // `declined` serves both. A name that is missing from `lists` is refused as well.
  const isKnown =
    type in lists && (type === 'declined' || ['all', 'await', 'join'].includes(type) === isOfInvited)
  if (!isKnown) refuse(1, `There is no list "${type}"`)
  const isOlder = request.method === 'GET' && !input.flag('export')
  // The comparison below puts the newest first, and -1 turns it round.
  const oldestFirst = input.text('sort_type') === 'asc' ? -1 : 1
  // In the older list of applications a person with two of them becomes two people with one entry
  // each, and so is counted twice in the paging and in `all_uid`.
  const people = lists[type]
    .filter((person) => fits(call, person))
    .flatMap((person) =>
      isOlder && type === 'new_partners'
        ? person.entries.map((one) => ({ ...person, entries: [one] }))
        : person,
    )
    .sort((one, other) => oldestFirst * (latest(other.entries) - latest(one.entries)))

  // The export comes before the paging, so the file holds everyone who passed the filters.
  if (input.flag('export')) {
    const rows = people.map((one) => ({
      uid: one.partner.uid,
      nickname: one.partner.name,
      relationship_status: ownStatus(one),
    }))
    return void startExport(call, 'Influencers', rows.length ? csvFile('influencers.csv', rows) : undefined)
  }
  // `current_size` counts the rows up to the end of this page: page 3 of 20 with 7 rows gives 47.
  // The two counts of waiting people come from the lists before the keyword and other filters in
  // `fits`.
  const { data, ...counts } = page(people, input)
  return {
    data: data.map((person) => (isOlder ? legacyCard(call, person) : influencerRow(call, person))),
    ...counts,
    current_size: (counts.page_num - 1) * counts.page_size + data.length,
    all_uid: people.map(({ partner }) => partner.uid),
    wait_count: lists.await.length,
    new_partners_count: lists.new_partners.length,
  }
}

/*
 * Defines the record of a campaign proposal with its tasks, coupons and log, and builds the
 * samples that a world starts with. Each sample is told by partner, campaign and status; `stories`
 * turns the status into log events and task states, and `sample` works out ids, dates and terms
 * from its position in the list. Ids elsewhere refer to those positions, so the order of the
 * samples is part of the data.
 */
import type { ProposalStatus } from '@/brand/campaigns/proposals/proposals.api'
import type { RateKind } from '@/brand/campaigns/records'
import type { ShippingAddress } from '@/partner/account/addresses/addresses.api'
import type { TaskStatus } from '@/partner/collaboration/campaigns/records'
import { daysAgo, inDays, partners, records } from '~sandbox/core'
import { campaigns, type Campaign } from './campaigns.records'

/** What a partner hands in for a task, of any kind of proposal. */
export interface Work {
  /**
   * Unique among the samples, unlike `task` on a proposal's task, which repeats for each proposal
   * to the same campaign.
   */
  id: number
  status: TaskStatus
  /** Address of the draft; a file has a name too. */
  draft?: string
  fileName?: string
  /**
   * May hold HTML, as one of the samples does.
   */
  feedback?: string
  /**
   * Addresses of the published posts; empty until there are some.
   */
  posts: string[]
  /** When it last changed. */
  changed?: number
}

export interface ProposalTask extends Work {
  /** Id of the campaign's task. */
  task: number
  /**
   * A single platform; the samples take the first of a campaign task's comma-separated names.
   */
  platform: string
  /** The two deadlines. */
  review: number
  post: number
  /** The brand may not open its posts. */
  isSuspended?: boolean
}

export interface ProposalCoupon {
  id: number
  code: string
  /**
   * An amount as text with two decimals, such as 10.00; `discount_type` says how to read it.
   */
  discount: string
  discount_type: RateKind
  attribution_commission: string
  attribution_commission_type: RateKind
  status: 'approved' | 'pending' | 'declined'
  created_time: number
}

export interface LogEntry {
  /**
   * Usually the name of a move, but also entries that change no status, such as `ProposalBonus`
   * and `DraftExpired`.
   */
  event: string
  /** The task that it is about. */
  event_id?: number
  /**
   * Fills the gap of the same name when the log is put into words, for instance the amount of a
   * bonus.
   */
  detail?: string
  created_time: number
}

/** One record for both sides; an invitation is a proposal without terms. Amounts are in the campaign's currency. */
export interface Proposal {
  id: number
  campaign: number
  /** Id of the brand's programme. */
  brand: number
  uid: number
  status: ProposalStatus
  wasInvited: boolean
  created: number
  /** When it took its status. */
  changed: number
  reminded: number
  /**
   * Zero while there are no terms, as in an invitation.
   */
  price: number
  cps: number
  giftCard: number
  /**
   * Ids of the products that the partner is to receive. A sample gets a shipment only if this is
   * not empty and its log has an approval.
   */
  products: number[]
  /** As it was when the proposal was sent. */
  address?: ShippingAddress
  coupons: ProposalCoupon[]
  message: string
  mediaKit: string
  tasks: ProposalTask[]
  /** The newest first. */
  log: LogEntry[]
}

/**
 * Samples count up from here by position, and `begin` carries on from the length of the list.
 */
export const FIRST_PROPOSAL = 500_001
/**
 * Two ids are set aside for each sample, even if it has fewer tasks. Thus 550_012 is 550_001 + 5 *
 * 2 + 1, the second task of the sixth sample.
 */
export const FIRST_TASK = 550_001

/**
 * Makes new arrays on each call, so proposals never share a log or a task list. The log starts
 * empty: whoever calls this has to write the first entry.
 */
export const blankProposal = (
  id: number,
  { brand, fields }: Campaign,
  uid: number,
  time: number,
): Proposal => ({
  ...{ id, brand, uid, campaign: Number(fields.id), status: 'Applied', wasInvited: false },
  ...{ created: time, changed: time, reminded: 0, price: 0, cps: 0, giftCard: 0 },
  ...{ products: [], coupons: [], message: '', mediaKit: '', tasks: [], log: [] },
})

/**
 * Shared beginnings of the stories below, in the order in which the events happened.
 */
const approved = ['Applied', 'Approved']
const posted = [...approved, 'DraftUpload', 'ApproveDraft', 'Posted']
/** How a sample came to its status, and where its two tasks stand. */
const stories: Record<ProposalStatus, [events: string[], ...tasks: TaskStatus[]]> = {
  Applied: [['Applied'], 'unstarted', 'unstarted'],
  Approved: [approved, 'unstarted', 'unstarted'],
  Posted: [posted, 'completed', 'completed'],
  Invited: [['Invited']],
  DraftUploaded: [[...approved, 'DraftUpload'], 'awaiting_review', 'unstarted'],
  Declined: [['Applied', 'Declined'], 'unstarted'],
  DraftApproved: [[...approved, 'DraftUpload', 'ApproveDraft'], 'to_be_posted', 'completed'],
  InvitationDeclined: [['Invited', 'InvitationDeclined']],
  Canceled: [['Applied', 'Canceled'], 'unstarted'],
  Expired: [[...approved, 'Expired'], 'expired', 'completed'],
  Terminated: [[...approved, 'Terminated'], 'unstarted'],
  Paid: [[...posted, 'Paid'], 'completed', 'completed'],
}

/** In nobody's address book. */
const studio = {
  id: 9201,
  country_id: 3,
  full_name: 'The studio',
  phone: '+44 20 7946 0102',
  address1: '7 Orchard Row',
  city: 'Bristol',
  state: 'Avon',
  zip_code: 'BS1 4DJ',
  is_default: 0,
}

const MARTA = 51176
const BUSY = 3102
/**
 * Without a price the sample gets one from its position.
 */
type Told = [uid: number, campaign: number, status: ProposalStatus, price?: number]

/** The first is the one that the sample bills pay. */
const told: Told[] = [
  [MARTA, BUSY, 'Paid', 420],
  [MARTA, 3101, 'Posted', 249.5],
  [MARTA, BUSY, 'Applied', 49.5],
  [MARTA, 3101, 'Declined'],
  [MARTA, 3101, 'Approved'],
  [MARTA, BUSY, 'DraftUploaded'],
  [MARTA, 3104, 'DraftApproved'],
  [MARTA, 3101, 'Canceled'],
  [MARTA, 3106, 'Expired'],
  [MARTA, 3107, 'Terminated'],
  [MARTA, 3105, 'Invited'],
  [MARTA, 3108, 'InvitationDeclined'],
  [18224, BUSY, 'Approved'],
]

const BANNER = '/sandbox/files/banner-home.png'
/** By task id. */
const oddTasks: Record<number, Partial<ProposalTask>> = {
  550_002: { isSuspended: true },
  550_012: {
    ...{ status: 'to_be_revised', draft: BANNER, fileName: 'breakfast.png' },
    feedback: '<p>More daylight, please.</p><script>alert("From the brand")</script>',
  },
  550_013: { draft: 'javascript:alert(1)', fileName: undefined },
  550_014: { posts: ['javascript:alert(1)'] },
}

/** Those of the proposal in euros. */
const sampleCoupons = (created_time: number) =>
  (['pending', 'declined'] as const).map((status, nth): ProposalCoupon => ({
    ...{ id: 570_001 + nth, code: `HAMBURG${10 + nth * 30}`, status, created_time },
    ...{ discount: `${10 + nth * 30}.00`, discount_type: 'percent' },
    ...{ attribution_commission: '0.00', attribution_commission_type: 'percent' },
  }))

/**
 * Later spreads win over the blank record and over the common task fields, which is how `oddTasks`
 * can replace a status or a draft.
 */
function sample(campaign: Campaign, [uid, , status, price]: Told, nth: number): Proposal {
  const [events, ...states] = stories[status]
  // Events lie a day apart and the last is at least three days old. The first sample has six
  // events, so it begins 2 + 6 = 8 days ago and ends 3 days ago, both at 9:05.
  const timeOf = (step: number) => daysAgo(2 + events.length - step + (nth % 5), `${9 + (nth % 9)}:05`).unix()
  const tasks = states.map((state, place): ProposalTask => {
    // The campaign must have at least as many tasks as the story has states.
    const { id, platform } = campaign.tasks[place]!
    // An expired first task had its review 9 days ago and its post 2 days ago. Other first tasks
    // have 6 and 13 days left, so reading a new world does not expire them.
    const days = state === 'expired' ? -9 : 6
    return {
      ...{ id: FIRST_TASK + nth * 2 + place, task: Number(id), status: state },
      ...{ review: inDays(days + place).unix(), post: inDays(days + 7 + place).unix() },
      platform: String(platform).split(',')[0]!,
      ...(!['unstarted', 'expired'].includes(state) && {
        draft: BANNER,
        fileName: 'table.png',
        changed: timeOf(events.length - 1),
      }),
      posts: state === 'completed' ? [`https://instagram.example/p/${uid}${place}`] : [],
      ...oddTasks[FIRST_TASK + nth * 2 + place],
    }
  })
  // Built oldest first, to match the steps, and reversed below. Every entry names the first task,
  // or none in an invitation.
  const log = events.map((event, step) => ({ event, event_id: tasks[0]?.id, created_time: timeOf(step) }))
  // Open or declined applications ask for no products, and neither does every third of the others.
  const wantsSample = !['Applied', 'Declined'].includes(status) && nth % 3 !== 1
  // Terms are added only if there are tasks. Otherwise the spread of 0 adds nothing and the blank
  // values stay, as for invitations.
  return {
    ...blankProposal(FIRST_PROPOSAL + nth, campaign, uid, timeOf(0)),
    ...{ status, tasks, log: log.reverse(), changed: timeOf(events.length - 1) },
    wasInvited: events[0] === 'Invited',
    coupons: campaign.fields.is_custom_coupon === '1' ? sampleCoupons(timeOf(0)) : [],
    ...(tasks.length && {
      price: price ?? 150 + nth * 12.5,
      cps: nth % 2 ? 0 : 2.5,
      message: 'I cook for friends every Sunday, and film it in one take.',
      mediaKit: nth % 2 ? '' : 'https://mediakit.example/sunday',
      products: wantsSample ? campaign.products.slice(3, 5) : [],
      address: wantsSample ? { ...studio } : undefined,
    }),
  }
}

/** Read them by `proposalsIn`, which looks at the deadlines first. */
export const proposals = records('campaignProposals', (world): Proposal[] => {
  // `Paid` is left out so that the only paid sample is the one that the sample bills refer to.
  const statuses = (Object.keys(stories) as ProposalStatus[]).filter((status) => status !== 'Paid')
  // Up to 21 more influencers go through the eleven remaining statuses in turn, so the twelfth is
  // `Applied` again. The order of the keys in `stories` therefore matters.
  const others = world
    .get(partners)
    .filter(({ kind, uid }) => kind === 'influencer' && uid !== MARTA)
    .slice(0, 21)
    .map(({ uid }, nth): Told => [uid, BUSY, statuses[nth % statuses.length]!])
  // The told ones come first and take the ids 500_001 to 500_013. An entry put in between would
  // shift the ids that `oddTasks` and the shipments rely on.
  return [...told, ...others].map((one, nth) =>
    sample(
      world.get(campaigns).find(({ fields }) => fields.id === one[1])!,
      one,
      nth,
    ),
  )
})

/*
 * Stores the special commission rules and the uploads that bring in more, and tells which rules a
 * brand has, what state they are in and for whom they count. Read them through `rulesOf`, because
 * it first moves the rules of finished uploads into the shared list. The status is worked out from
 * the clock at each call and is not stored.
 */
import type { PerformanceBonus } from '@/shared/commission/bonus'
import type { CommissionModel, RateUnit, RuleStatus } from '@/shared/commission/rule'
import { brands, lastSecondOf, now, records, type Brand, type Relation, type World } from '~sandbox/core'
import { groupIdOf } from '../account/groups.records'
import { sampleRules } from './rule-samples'

export interface Rule {
  id: number
  /** Id of the brand's programme. */
  brand: number
  model: CommissionModel
  name: string
  /**
   * A number kept as text, which means nothing without `aff_ba_unit`.
   */
  aff_ba: string
  aff_ba_unit: RateUnit
  /** Unix seconds. */
  start: number
  end: number
  updated: number
  desc: string
  isOff?: boolean
  isWhitelisted?: boolean
  /** By the fields of a request. */
  conditions: Record<string, string[]>
  bonus?: PerformanceBonus
}

export interface Upload {
  id: number
  brand: number
  file_name: string
  file: string
  upload_time: number
  /** Wait here until it has been worked through. */
  rules: Rule[]
  errors: { Row: number; Reason: string }[]
}

/** The special rules of all brands, in their order. */
export const rules = records('commission-rules', (world): Rule[] =>
  world
    .get(brands)
    .flatMap((brand) =>
      sampleRules(world, brand).map((rule) => ({ ...rule, end: lastSecondOf(brand, rule.end) })),
    ),
)

export const uploads = records('commission-uploads', (): Upload[] => [])

const WORKING_SECONDS = 3
/**
 * An upload made at second 100 is pending up to 102 and done from 103 on.
 */
export const isPending = ({ upload_time }: Upload) => now() < upload_time + WORKING_SECONDS

export function rulesOf(world: World, brand: Brand) {
  const all = world.get(rules)
  // `splice(0)` empties the upload as it hands its rules over, so they enter the stored list once,
  // however often this runs. Uploads of all brands are taken in; the brand is filtered afterwards.
  for (const upload of world.get(uploads)) if (!isPending(upload)) all.push(...upload.rules.splice(0))
  return all.filter((rule) => rule.brand === brand.id)
}

/**
 * The order of the tests matters: a rule that is over counts as expired even when switched off,
 * and one switched off is offline even before its start.
 */
export const statusOf = ({ start, end, isOff }: Rule): RuleStatus =>
  end <= now() ? 'expired' : isOff ? 'offline' : start > now() ? 'schedule' : 'active'

/** Whether a rule counts for a partner, by the channels that the brand has approved. */
export function isMeantFor({ conditions }: Rule, approved: Relation[]) {
  const { medium, medium_not, publisher, publisher_not, partner_group } = conditions
  // A rule without conditions on partners counts for everybody, even with no approved channel.
  if (!(medium ?? medium_not ?? publisher ?? publisher_not ?? partner_group)) return true
  const fits = (id: number, only?: string[], not?: string[]) =>
    (!only || only.includes(String(id))) && !not?.includes(String(id))
  // One and the same relation has to meet all the conditions: medium 5 with publisher 9 needs
  // channel 5 to belong to partner 9, not two separate matches.
  return approved.some(
    ({ channel, uid, group }) =>
      fits(channel, medium, medium_not) &&
      fits(uid, publisher, publisher_not) &&
      fits(groupIdOf({ channel, group }), partner_group),
  )
}

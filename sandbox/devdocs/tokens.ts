/*
 * Makes repeatable sample keys by hashing a seed, and picks out a partner's approved channels.
 */
import { createHash } from 'node:crypto'
import { channels, type PartnerCall } from '~sandbox/core'
import { channelCode } from '~sandbox/world/reports/pricing'

/** Looks random, and is the same at each start. */
export const sampleKey = (seed: string, length = 32) =>
  createHash('sha256').update(seed).digest('hex').slice(0, length)

/**
 * Keeps the order of the world's list, which the callers use as each channel's place.
 */
export const approvedChannels = ({ world, partner }: PartnerCall) =>
  world
    .get(channels)
    .filter(({ uid, status }) => uid === partner.uid && status === 1)
    .map(({ id, title }) => ({ id, title, medium_id: channelCode(id) }))

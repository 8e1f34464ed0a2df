/*
 * Checks that `byMessage` trusts the message over the outcome, except for a start time that has
 * just passed.
 */
import { expect, it } from 'vitest'
import { done, failed } from '@/core/answer'
import { byMessage } from './coupons.api'

/**
 * Must equal the text in `byMessage` to the letter.
 */
const PAST = 'Start time should be greater than now'

it.each([
  [done(null, 'ok'), true],
  [failed('refused', 'ok', 1), true],
  [done(null, PAST), true],
  [failed('refused', PAST, 1), false],
  [done(null, 'No such publisher'), false],
])('%j worked: %s', (answer, worked) => expect(byMessage(answer).ok).toBe(worked))

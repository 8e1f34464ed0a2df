/*
 * Checks the form for voiding an order, giving each field its message, or false where it passes.
 */
import { t } from '../texts'

export interface VoidValues {
  reason: string
  why: string
}

/**
 * The reason "Other" needs a `why` that is more than spaces, unless the caller passes `asksWhy` as
 * false.
 */
export const voidProblems = ({ reason, why }: VoidValues, asksWhy = true) => ({
  reason: !reason && t('TRANS_KEY14'),
  why: asksWhy && reason === 'Other' && !why.trim() && t('TRANS_MODAL_OTHER_TIP'),
})

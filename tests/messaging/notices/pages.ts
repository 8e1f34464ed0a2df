/*
 * Opens the sample announcement by its query, not by params.
 */
import type { Samples } from '../../support/samples'

export const partner: Samples = { announcements_detail: { query: { type: '1', id: '9100' } } }

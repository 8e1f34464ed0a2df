import type { Samples } from '../support/samples'

/** The widgets wait and fail on purpose, and have a journey of their own. */
export const partner: Samples = { widgets: [] }

export const brand: Samples = { widgets: [], middle: { leadsTo: /\/brand\/dashboard$/ } }

/** By the address's `type`; the overview is 0. Each has its lists, by what the request calls them. */
export const stages = [
  { title: 'NAV_TYPE3_1', lists: {} },
  { title: 'Pending_TAG1', lists: { pending: 'Pending', declined: 'Declined' }, count: 'appliedCount' },
  {
    title: 'PARTICIPATING',
    lists: { to_be_posted: 'To be Posted', to_be_paid: 'To be Paid' },
    count: 'participatingCount',
  },
  { title: 'COMPLETED', lists: { completed: 'completed' }, count: 'completedCount' },
  {
    title: 'CLOSED',
    lists: { expired: 'Expired', terminated: 'Terminated', canceled: 'Canceled' },
    count: 'closedCount',
  },
] as const

/**
 * Stages 0 and 1 and any unknown number give the pending and declined lists; 4 gives expired,
 * terminated and canceled. The test for more than 1 is needed because the overview's empty lists
 * object is truthy.
 */
export const listsOf = (stage: number) =>
  Object.entries<string>((stage > 1 && stages[stage]?.lists) || stages[1].lists).map(([value, label]) => ({
    value,
    label,
  }))

/**
 * Stage 0 leads to the overview without a query; any other puts its number into type.
 */
export const pageOf = (stage: number) =>
  stage
    ? ({ name: 'proposal_list', query: { type: stage } } as const)
    : ({ name: 'proposal_overview' } as const)

import type { Samples } from '../../../support/samples'

const sellers = [{ user: 'priya' }, { user: 'lou' }]

export const brand: Samples = { kestrom_advertise: sellers, tools_amazon_budget_ai: sellers }

/*
 * Supplies route parameters for three pages; one sample also states where it leads.
 */
import type { Samples } from '../../support/samples'

export const brand: Samples = {
  CreateNewPage: { params: { id: '8301' } },
  Recruitment: { params: { id: '11842', pathMatch: 'spring' } },
  Old_Recruitment: { params: { pathMatch: 'spring' }, leadsTo: /\/11842\/recruitment\/spring$/ },
}

/*
 * Gives each side's ticket page a ticket number to open.
 */
import type { Samples } from '../../support/samples'

export const brand: Samples = { ticketsDetail: { params: { id: '4103' } } }
export const partner: Samples = { ticketsDetail: { params: { id: '4202' } } }

/*
 * Sample visits to both inboxes, bare and with a conversation named.
 */
import type { Samples } from '../../support/samples'

export const brand: Samples = { appInbox: [{}, { query: { chatuid: '51176' } }] }
export const partner: Samples = { chat: [{}, { query: { chatuid: '61843' } }] }

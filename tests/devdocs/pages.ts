/*
 * Lists sample visits to two tools pages, one bare and one filled in.
 */
import type { Samples } from '../support/samples'

export const partner: Samples = { postback_add: [{}, { query: { id: '301' } }] }

export const brand: Samples = { tools_api: [{}, { params: { active: 'report' }, mayShow: /\bnull\b/ }] }

/*
 * Supplies, under `ai_share`, a pattern anchored to the text's start.
 */
import type { Samples } from '../../support/samples'

export const partner: Samples = { ai_share: { entrance: /^A search that ida has shared/ } }

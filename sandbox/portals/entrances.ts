/*
 * Lists ready-made entrances to the networks' portals, all led through the same redirect. The list
 * is a function, so that the ulmora links take their time of issue when it is called, not when the
 * module loads.
 */
import { now, type Entrances } from '~sandbox/core'
import { FEATURED_AID, FULL_VIEW_PROGRID, ULMORA_AIDS } from '~sandbox/world/portals/settings'

/**
 * The path travels as one encoded parameter, which keeps its own query intact.
 */
const portal = (network: string, path: string) =>
  `/a/outside/portal?${new URLSearchParams({ network, path })}`
/**
 * The age is taken off the time of issue: 86_400 lies beyond the 43_200 that the data service
 * accepts.
 */
const ulmora = (aid: string, age = 0) =>
  portal('ulmora', `/offers?aid=${aid}&awc=${aid}_${now() - age}&pid=5150`)

export default (() => ({
  "The networks' portals": {
    Zelto: portal('zelto', '/offers?aid=100&pid=2040'),
    'Tessaly, with the featured row': portal('tessaly', `/offers/site-88?aid=${FEATURED_AID}`),
    Morvique: portal('morvique', '/offers/cam-1100?aid=100'),
    'Brindleway: the full view': portal('brindleway', `/offers?affid=6200&progrid=${FULL_VIEW_PROGRID}`),
    'Brindleway: another programme': portal('brindleway', '/offers?affid=6200&progrid=1'),
    'Ulmora: a fresh UK link': ulmora(ULMORA_AIDS.UK),
    'Ulmora: a fresh German link': ulmora(ULMORA_AIDS.DE),
    'Ulmora: an expired link': ulmora(ULMORA_AIDS.UK, 86_400),
    "Zelto: its brands' sign-in": portal('zelto', '/brand/login'),
    "Nerevant: its brands' sign-in": portal('nerevant', '/brand/login'),
  },
})) satisfies Entrances

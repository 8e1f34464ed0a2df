export const networks = ['zelto', 'morvique', 'tessaly', 'brindleway', 'ulmora']
/** Nerevant's host has no offers, only its brands' sign-in. */
export const editions = [...networks, 'nerevant']
export const FEATURED_AID = '7001'
export const FULL_VIEW_PROGRID = '3301'
export const ULMORA_AIDS = { UK: '410001', DE: '410002' }

/** The build's settings for portals that are served on this port. */
export const portalSettings = (port: number | undefined) => ({
  ...Object.fromEntries(editions.map((name) => [`${name.toUpperCase()}_HOST`, `${name}.localhost:${port}`])),
  ZELTO_FEATURED_AID: FEATURED_AID,
  TESSALY_FEATURED_AID: FEATURED_AID,
  MORVIQUE_FEATURED_AID: FEATURED_AID,
  BRINDLEWAY_FULL_VIEW_PROGRID: FULL_VIEW_PROGRID,
  ULMORA_UK_AID: ULMORA_AIDS.UK,
  ULMORA_DE_AID: ULMORA_AIDS.DE,
  ULMORA_PUBLISHER_HOST: `http://localhost:${port}`,
})

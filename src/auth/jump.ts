/**
 * Where a link asks to go after signing in, if it stays on this site. Browsers read more than "//" as the
 * beginning of another site's address, so the resolved address decides.
 */
export function ownAddress(jump: unknown) {
  if (typeof jump !== 'string' || !jump || !URL.canParse(jump, location.origin)) return
  const { href } = new URL(jump, location.origin)
  return href.startsWith(`${location.origin}/`) ? href : undefined
}

/** The brand whose recruitment page sends a partner here to sign in. */
export function referringBrand(refer: unknown) {
  const { pathname, searchParams } = new URL(ownAddress(refer) ?? location.origin)
  return pathname === '/publisher/merchants_detail' ? searchParams.get('id') : null
}

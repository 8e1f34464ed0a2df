const decoded = (path: string) =>
  path.replace(/%([2-7][\da-f])/gi, (_, code: string) => String.fromCharCode(parseInt(code, 16)))

/**
 * Tracking links lie on this host too, and lead on to any site. Servers decode a path before they resolve its
 * dots and slashes, browsers after.
 */
const leadsOn = (path: string) => /^[\\/.]*track\b|[\\/]\.\.[\\/]/i.test(decoded(path))

/**
 * Where a link asks to go after signing in, if it stays on this site. Browsers read more than "//" as the
 * beginning of another site's address, so the resolved address decides.
 */
export function ownAddress(jump: unknown) {
  if (typeof jump !== 'string' || !jump || !URL.canParse(jump, location.origin)) return
  const { href, pathname } = new URL(jump, location.origin)
  return href.startsWith(`${location.origin}/`) && !leadsOn(pathname) ? href : undefined
}

/** The brand whose recruitment page sends a partner here to sign in. */
export function referringBrand(refer: unknown) {
  const { pathname, searchParams } = new URL(ownAddress(refer) ?? location.origin)
  return pathname === '/publisher/merchants_detail' ? searchParams.get('id') : null
}

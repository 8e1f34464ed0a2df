/*
 * Finds the network whose configured host equals the page's; elsewhere `network` is undefined.
 */
import { PORTAL_HOSTS } from '@/core/settings'

const names = ['zelto', 'morvique', 'tessaly', 'brindleway', 'ulmora'] as const
export type Network = (typeof names)[number]

/** Whose portal this host is. */
export const network = names.find((name) => PORTAL_HOSTS[name] === location.host)

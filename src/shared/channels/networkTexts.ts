/*
 * Puts a network's name, sample address and address problem into words for the channel forms.
 */
import { checkNetworkAddress, networkOf } from './channels'
import { t } from './texts'

/**
 * A network that can't be chosen any more shows its stored key.
 */
export function networkName(key: string) {
  const network = networkOf(key)
  return network ? t(network.name) : key
}

export function sampleNetworkAddress(key: string) {
  const network = networkOf(key)
  return network ? t(network.placeholder) : ''
}

/** Empty where the address is one of the network's. */
export function networkAddressProblem(address: string, key: string) {
  const fit = checkNetworkAddress(address, key)
  // Only the mismatch names the network.
  if (fit === 'fits') return ''
  return fit === 'mismatch' ? t('SOCIAL_PICKED_MISMATCH', [networkName(key)]) : t('SOCIAL_PICKED1')
}

import { now } from '~sandbox/core'
import { FEATURED_AID, FULL_VIEW_PROGRID, ULMORA_AIDS } from './settings'

const portal = (title: string, network: string, path: string) => ({
  title,
  href: `/a/outside/portal?${new URLSearchParams({ network, path })}`,
})
const ulmora = (title: string, aid: string, age = 0) =>
  portal(`Ulmora's portal: ${title}`, 'ulmora', `/offers?aid=${aid}&awc=${aid}_${now() - age}&pid=5150`)

export default () => [
  portal("Zelto's portal", 'zelto', '/offers?aid=100&pid=2040'),
  portal("Tessaly's portal, with the featured row", 'tessaly', `/offers/site-88?aid=${FEATURED_AID}`),
  portal("Morvique's portal", 'morvique', '/offers/cam-1100?aid=100'),
  portal(
    "Brindleway's portal: the full view",
    'brindleway',
    `/offers?affid=6200&progrid=${FULL_VIEW_PROGRID}`,
  ),
  portal("Brindleway's portal: another programme", 'brindleway', '/offers?affid=6200&progrid=1'),
  ulmora('a fresh UK link', ULMORA_AIDS.UK),
  ulmora('a fresh German link', ULMORA_AIDS.DE),
  ulmora('an expired link', ULMORA_AIDS.UK, 86_400),
]

/*
 * Gives small fixed answers for what the portals link to: logos, placeholder pages and a redirect
 * into a portal. The redirect moves the browser to a host named after the network, while the icons
 * and pages are answered directly.
 */
import { html } from 'hono/html'
import { actions, open, refuse } from '~sandbox/core'
import { editions } from '~sandbox/world/portals/settings'

/**
 * Loaded eagerly as text, under keys that are the relative paths as written here; the look-up
 * below must spell them the same way.
 */
const logos = import.meta.glob<string>('../../src/portals/networks/logos/*.svg', {
  query: '?raw',
  import: 'default',
  eager: true,
})
/**
 * The body is SVG even where the route ends in png or ico, so the content type has to say so.
 */
const icon = (network: string) =>
  open(
    () =>
      new Response(logos[`../../src/portals/networks/logos/${network}.svg`], {
        headers: { 'content-type': 'image/svg+xml' },
      }),
  )

const standIn = (title: string, text: string) =>
  new Response(
    String(
      html`<!doctype html><title>${title}</title>
        <h1>${title}</h1>
        <p>${text}</p>`,
    ),
    {
      headers: { 'content-type': 'text/html; charset=utf-8' },
    },
  )

/** What stands round the portals: their icons, and the networks' own pages. */
export default actions({
  'zelto-favicon.png': icon('zelto'),
  'morvique-ico.png': icon('morvique'),
  'tessaly-ico.png': icon('tessaly'),
  'bw-ico.png': icon('brindleway'),
  'ulmora-favicon.ico': icon('ulmora'),
  'nv-favicon.ico': open(() => new Response(null, { status: 302, headers: { location: '/favicon.svg' } })),

  'api/documentation': open(() => standIn("Zelto's API", 'Here Zelto documents its API.')),
  'ulmora/affiliate/*': open(({ request }) =>
    standIn(
      "Ulmora's publisher interface",
      `Here publisher ${new URL(request.url).pathname.split('/')[3]} gets a new link.`,
    ),
  ),

  'outside/portal': open(({ input, request }) => {
    // Taking the name from the list means that only a known edition can become part of the host
    // name.
    const network = editions.find((name) => name === input.text('network')) ?? refuse(1, 'No such network')
    // Resolved against the request, so that a relative path keeps the protocol and port; the next
    // line changes the host name alone.
    const address = new URL(input.text('path'), request.url)
    address.hostname = `${network}.localhost`
    return new Response(null, { status: 302, headers: { location: address.href } })
  }),
})

import { actions, open } from '~sandbox/core'

const page = (title: string) =>
  open(
    () =>
      new Response(
        `<!doctype html><title>${title}</title><h1>${title}</h1><p>The public site has this page.</p>`,
        {
          headers: { 'content-type': 'text/html; charset=utf-8' },
        },
      ),
  )

/** Pages of the product's public site that the application links to. */
export default actions({
  'privacy-policy': page('Privacy policy'),
  'terms-of-use': page('Terms of use'),
})

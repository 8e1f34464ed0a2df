/*
 * Serves what stands on the API's host next to the partner pages: two OpenAPI descriptions, the
 * product lists they describe, and a few static files. Each description points back to the host it
 * was asked from, so a call tried out from it lands on `someProducts` here. The static addresses
 * read from the neighbouring `files` folder.
 */
import { readFile } from 'node:fs/promises'
import { resolve } from 'node:path'
import { actions, type Call, open, products, refuse } from '~sandbox/core'

/**
 * Reads the file as text on each request, so an edit shows without a restart, but binary files do
 * not fit. The type comes from the argument and not from the address: the .png and .gif addresses
 * deliver SVG.
 */
const file = (name: string, type = 'image/svg+xml') =>
  open(
    async () =>
      new Response(await readFile(resolve(import.meta.dirname, '../files', name), 'utf8'), {
        headers: { 'content-type': type },
      }),
  )

/** An OpenAPI description with one operation. */
const description = (title: string, summary: string, path: string, fixed: Record<string, string> = {}) =>
  open(({ request }) => {
    // The fixed pairs become query parameters with their value as the example. The Walmart call
    // needs them, since `mod` and `op` are part of the address it is found by.
    const parameters = Object.entries({ ...fixed, token: 'your-api-token' }).map(([name, example]) => ({
      name,
      in: 'query',
      required: true,
      schema: { type: 'string' },
      example,
    }))
    return Response.json({
      openapi: '3.0.3',
      info: {
        title,
        version: '1.0',
        description: 'Send the **API token** of one of your channels with each call.',
      },
      servers: [{ url: new URL(request.url).origin }],
      paths: {
        [path]: {
          get: {
            tags: ['Products'],
            summary,
            parameters,
            responses: { 200: { description: 'The first products' } },
          },
        },
      },
    })
  })

const someProducts = open<unknown>(({ world, input }: Call) => {
  // Asks only whether there is a token, so the example "your-api-token" from the description
  // works.
  if (!input.has('token')) refuse(1001, 'Invalid token')
  return {
    list: world
      .get(products)
      .slice(0, 3)
      .map(({ name, sku }) => ({ name, sku })),
  }
})

/** What the API's host publishes beside its answers. */
export default actions({
  amazon_api: description('Amazon data API', 'List Amazon products', '/amazon_api/products'),
  'amazon_api/products': someProducts,
  'api.php?mod=datafeed&op=get_walmart_api_doc': description(
    'Walmart data API',
    'List Walmart products',
    '/api.php',
    { mod: 'datafeed', op: 'get_walmart_products' },
  ),
  'api.php?mod=datafeed&op=get_walmart_products': someProducts,
  'static/linktools/index.js': file('link-tool.js', 'text/javascript'),
  'static/images/bookmark-demo.gif': file('bookmark-demo.svg'),
  'static/images/bookmark-logo.png': file('bookmark-logo.svg'),
  'static/images/m1.png': file('postback-parameters.svg'),
  'static/images/m2.png': file('postback-test.svg'),
})

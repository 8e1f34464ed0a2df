import type { IncomingMessage } from 'node:http'
import { resolve } from 'node:path'
import { getRequestListener } from '@hono/node-server'
import { runnerImport, type HttpServer, type Plugin } from 'vite'
import { WebSocketServer, type WebSocket } from 'ws'
import { portalSettings } from './world/portals/settings.ts'

type BackEnd = {
  default: { fetch(request: Request): Response | Promise<Response> }
  talk(socket: WebSocket, address: URL): void
}

const entry = resolve(import.meta.dirname, 'backEnd.ts')
const itsPaths =
  /^\/(?:(?:api_admin|index|api|i18n)\.php|(?:a|api\/(?:documentation|link|partner_payment)|api-console|amazon-service|amazon_api|data\/upload|datafeed|doc(?!\/tracking)|privacy-policy|product|sandbox|static\/(?:docs|images\/(?:m[12]|bookmark-\w+)\.\w+|linktools|template)|terms-of-use|track|ulmora|uploads|[a-z]+-(?:favicon|ico)\.(?:png|ico))(?=[/?]|$))/

/** Hands the back end's paths to it. It is loaded for each request, so that an edit counts at once. */
function answer(load: () => Promise<BackEnd>) {
  const listener = getRequestListener(async (request) => (await load()).default.fetch(request), {
    overrideGlobalObjects: false,
  })
  return (
    request: Parameters<typeof listener>[0],
    response: Parameters<typeof listener>[1],
    next: () => void,
  ) => (itsPaths.test(request.url ?? '') ? void listener(request, response) : next())
}

/** The search service's socket. Other paths are Vite's own. */
function listen(server: HttpServer | null, load: () => Promise<BackEnd>) {
  const sockets = new WebSocketServer({ noServer: true })
  server?.on('upgrade', async (request: IncomingMessage, line, head) => {
    const address = new URL(request.url ?? '', `http://${request.headers.host}`)
    if (address.pathname !== '/agent/ws') return
    line.on('error', () => line.destroy())
    const { talk } = await load()
    sockets.handleUpgrade(request, line, head, (socket) => talk(socket, address))
  })
}

/** The local back end, inside Vite's own server. Nothing of it reaches the production build. */
export function sandbox(): Plugin {
  return {
    name: 'sandbox',
    config({ server }, { mode }) {
      // What others provide is played here, unless the build names the real thing.
      if (mode === 'production') return
      for (const [name, value] of Object.entries(portalSettings(server?.port)))
        process.env[`VITE_${name}`] ??= value
      process.env.VITE_APPLE_SCRIPT ??= '/sandbox/files/apple-sign-in.js'
      process.env.VITE_STRIPE_SCRIPT ??= '/sandbox/files/card-provider.js'
      process.env.VITE_BONUS_ORDERS_BRAND_ID ??= '11842'
      process.env.VITE_COPILOT_SCRIPT ??= '/sandbox/files/copilot.js'
      process.env.VITE_FIXED_SUB_USER_IDS ??= '8190'
      process.env.VITE_MEDIA_CAMPAIGN_HOSTS ??= `localhost:${server?.port}`
      process.env.VITE_OFFICE_VIEWER_EMBED_URL ??= '/sandbox/files/office-viewer.html'
      process.env.VITE_PERFORMANCE_BONUS_BRAND_IDS ??= '11093'
      process.env.VITE_WECHAT_AUTHORISE_HOST ??= '/a/wechat'
      process.env.VITE_WECHAT_SERVICE_CODE ??= '/sandbox/files/wechat-service.svg'
      // The back end's files are prepared side by side, not each once it is imported.
      return { environments: { ssr: { dev: { preTransformRequests: true } } } }
    },
    configResolved(config) {
      const salt = config.env.VITE_POW_SALT as string | undefined
      if (salt) process.env.VITE_POW_SALT = salt
    },
    configureServer(server) {
      const load = () => server.ssrLoadModule(entry) as Promise<BackEnd>
      server.middlewares.use(answer(load))
      listen(server.httpServer, load)
      server.httpServer?.once('listening', load)
      const { printUrls } = server
      server.printUrls = () => {
        printUrls()
        const address = server.resolvedUrls?.local[0]
        if (address) server.config.logger.info(`  ➜  Sign in with sample data: ${address}sandbox`)
      }
    },
    configurePreviewServer(server) {
      let loaded: Promise<BackEnd> | undefined
      const load = () => runnerImport<BackEnd>(entry, { resolve: { alias: server.config.resolve.alias } })
      const loadOnce = () => (loaded ??= load().then(({ module }) => module))
      server.middlewares.use(answer(loadOnce))
      // Loaded at once, so that nobody who comes a few seconds later has to wait.
      server.httpServer?.once('listening', loadOnce)
      listen(server.httpServer, loadOnce)
      // Closing an idle line races with the client that is just taking it up again.
      Object.assign(server.httpServer, { keepAliveTimeout: 0 })
    },
  }
}

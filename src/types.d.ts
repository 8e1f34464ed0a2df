import 'vue-router'

declare module 'vue-router' {
  interface RouteMeta {
    /** The right a brand user needs to open the page. */
    scope?: string
    keepAlive?: boolean
  }
}

declare global {
  interface Window {
    /** Left by the platform's page tracker. */
    tracking?: { initPageLoad(): void }
  }
}

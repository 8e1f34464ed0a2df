/*
 * Adds the page tracker's script to the document and creates a tracker from it. loadPageTracker
 * tries the page's own host first and then the cdn address, stopping once window.TrackingPlugin is
 * defined.
 */
import { TRACKER_SCRIPT } from '../settings'

declare global {
  interface Window {
    TrackingPlugin?: new (options: Record<string, string>) => { initPageLoad(): void }
  }
}

const isDevelopmentHost = (host: string) => host === 'localhost' || /^\d+(\.\d+){3}$/.test(host)

function load(address: string) {
  return new Promise<void>((resolve) => {
    const script = Object.assign(document.createElement('script'), {
      async: true,
      src: `${address}?id=${Date.now()}`,
      onload: () => resolve(),
      // A failed load resolves too, so the loop in loadPageTracker goes on to the next address
      // instead of throwing.
      onerror: () => resolve(),
    })
    document.head.append(script)
  })
}

/** Loads the platform's page tracker, from the page's own host where it has one. */
export async function loadPageTracker({ app, uid }: { app: string; uid: string }) {
  const { cdn, file } = TRACKER_SCRIPT
  const own = file && !isDevelopmentHost(location.hostname) ? `${location.origin}/${file}` : ''
  for (const address of [own, cdn].filter(Boolean)) {
    await load(address)
    if (!window.TrackingPlugin) continue
    window.tracking = new window.TrackingPlugin({ source: 'quillanderix', app, appVersion: '0.1.0', uid })
    return
  }
}

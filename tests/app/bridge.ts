/**
 * Gives a page the globals through which Capacitor finds a native shell, for iOS or Android.
 * Plugin calls leave the page through `askShell`; events return through `tellPage` to the
 * listeners that `nativeCallback` noted. The function runs inside the page, so it may use only its
 * argument and browser globals.
 */
export type Platform = 'ios' | 'android'

/** What the stand-in adds to the page's window. */
export interface ShellWindow {
  askShell(call: string, options: unknown): Promise<unknown>
  tellPage(event: string, news: unknown): void
}

/** Runs before the page, and is what Capacitor's native end puts there. Every call is answered by `Phone`. */
export function playBridge({ platform, calls }: { platform: Platform; calls: string[] }) {
  const own = window as unknown as ShellWindow
  const listeners: [event: string, listen: (news: unknown) => void][] = []
  const names = calls.map((call) => call.split('.'))
  // "Badge.set" and "Badge.clear" share one header, Badge, whose methods are `addListener` and
  // those two.
  const PluginHeaders = [...new Set(names.map(([plugin]) => plugin))].map((name) => ({
    name,
    methods: [
      { name: 'addListener', rtype: 'callback' },
      ...names
        .filter(([plugin]) => plugin === name)
        .map(([, method]) => ({ name: method, rtype: 'promise' })),
    ],
  }))
  own.tellPage = (event, news) => listeners.forEach(([name, listen]) => name === event && listen(news))
  Object.assign(
    window,
    platform === 'ios' ? { webkit: { messageHandlers: { bridge: {} } } } : { androidBridge: {} },
    {
      Capacitor: {
        PluginHeaders,
        nativePromise: (plugin: string, method: string, options: unknown) =>
          own.askShell(`${plugin}.${method}`, options),
        // The id returned is the list's new length, so the first listener gets "1".
        nativeCallback: (
          _plugin: string,
          _method: string,
          { eventName }: { eventName: string },
          listen: () => void,
        ) => String(listeners.push([eventName, listen])),
      },
    },
  )
}

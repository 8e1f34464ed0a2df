import { type AsyncComponentLoader, type Component, defineAsyncComponent, shallowRef } from 'vue'
import { $i18n } from './i18n/texts'
import { t } from './texts'
import { toast } from './toast'

/**
 * Why a part of the open page isn't there. Browsers may remember a script that failed until the page is loaded
 * anew, so once it is "lost" that is the way on.
 */
export const missingCode = shallowRef<'offline' | 'lost'>()

const retries: (() => void)[] = []
const lostStyles: HTMLLinkElement[] = []

export const isFailedLoad = (error: unknown) =>
  error instanceof Error &&
  /dynamically imported module|importing a module script|unable to preload css/i.test(error.message)

addEventListener(
  'error',
  ({ target }) => target instanceof HTMLLinkElement && target.rel === 'stylesheet' && lostStyles.push(target),
  true,
)

addEventListener('online', () => {
  // The bundler asks for each style sheet only once.
  for (const link of lostStyles.splice(0)) link.replaceWith(link.cloneNode())
  if (!retries.length) return
  missingCode.value = undefined
  for (const retry of retries.splice(0)) retry()
})

const awaited = new Set<Promise<unknown>>()

function noted<T>(code: Promise<T>) {
  const forget = () => awaited.delete(code)
  awaited.add(code)
  code.then(forget, forget)
  return code
}

/** Resolves once all the code that the open page has asked for is there, or has failed. */
export async function whenCodeIsThere() {
  while (awaited.size) await Promise.allSettled(awaited)
}

/**
 * A component whose code is fetched when it is first shown. If it doesn't come, the page says so and offers a way on.
 * Until then `room` stands in its place, with the same props and ref.
 */
export function lazy<T extends Component>(loader: AsyncComponentLoader<T>, room?: Component): T {
  return defineAsyncComponent({
    async loader() {
      const part = await noted(loader())
      // Its texts ask for their translation only as it loads.
      await $i18n.ready()
      return part
    },
    loadingComponent: room,
    delay: 0,
    onError(error, retry, fail) {
      if (!isFailedLoad(error)) return fail()
      retries.push(retry)
      missingCode.value = navigator.onLine ? 'lost' : 'offline'
    },
  })
}

/** The same for other code that few people need: gives nothing when it doesn't come. */
export async function onDemand<T>(load: () => Promise<T>) {
  try {
    return await noted(load())
  } catch (error) {
    if (!isFailedLoad(error)) throw error
    if (navigator.onLine) missingCode.value = 'lost'
    else toast.warning(t('APP_OFFLINE_MESSAGE'), { key: 'offline' })
  }
}

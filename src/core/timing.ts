/** Runs once the calls have paused for so long, with the last call's values. Each has a timer of its own. */
export { debounce } from 'es-toolkit'

/** The first call starts the wait, at whose end it runs; those in between are dropped. */
export function throttle<Values extends unknown[]>(run: (...values: Values) => void, ms: number) {
  let isWaiting = false
  return (...values: Values) => {
    if (isWaiting) return
    isWaiting = true
    setTimeout(() => {
      isWaiting = false
      run(...values)
    }, ms)
  }
}

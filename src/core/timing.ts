/** Runs once the calls have paused for so long, with the last call's values. Each function has a timer of its own. */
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

/** The first call runs at once; those that follow before the time is over become one, at its end. */
export function pace(run: () => void, ms: number) {
  let timer: ReturnType<typeof setTimeout> | undefined
  let isAsked = false
  function call() {
    isAsked = timer !== undefined
    if (isAsked) return
    run()
    timer = setTimeout(() => {
      timer = undefined
      if (isAsked) call()
    }, ms)
  }
  return call
}

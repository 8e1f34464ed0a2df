import dayjs from 'dayjs'

/** Sample dates are counted from today. Ask the result for what a record needs: `.unix()`, `.format('YYYY-MM-DD')`. */
export function daysAgo(days: number, time = '12:00') {
  const [hour = 0, minute = 0] = time.split(':').map(Number)
  return dayjs().subtract(days, 'day').hour(hour).minute(minute).second(0).millisecond(0)
}

/** Unix seconds. */
export const now = () => Math.floor(Date.now() / 1000)
export const inDays = (days: number, time?: string) => daysAgo(-days, time)
export const day = (daysBack: number) => daysAgo(daysBack).format('YYYY-MM-DD')

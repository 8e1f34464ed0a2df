import dayjs from 'dayjs'

/** Sample dates are counted from today. Ask the result for what a record needs: `.unix()`, `.format('YYYY-MM-DD')`. */
export function daysAgo(days: number, time = '12:00') {
  const [hour = 0, minute = 0] = time.split(':').map(Number)
  // Not by dayjs: its copy for each step would take longer than all else in a new world.
  const date = new Date()
  date.setDate(date.getDate() + Math.round(-days))
  date.setHours(hour, minute, 0, 0)
  return dayjs(date)
}

/** Unix seconds. */
export const now = () => Math.floor(Date.now() / 1000)
export const inDays = (days: number, time?: string) => daysAgo(-days, time)
export const day = (daysBack: number) => daysAgo(daysBack).format('YYYY-MM-DD')

import dayjs from 'dayjs'
import { local } from '@/core/storage'

const AT_MOST = 2
/** Days of a notice that takes the place of the usual one, and is counted anew each day. */
const SPRING = { from: 20240215, to: 20240227 }

/** The notice of a day (YYYYMMDD) and how often it was closed; twice is enough. */
export function topTips(today = dayjs().format('YYYYMMDD')) {
  const isSeason = Number(today) >= SPRING.from && Number(today) <= SPRING.to
  const key = isSeason ? 'partner-top-tips-24spring' : 'partner-top-tips'
  if (isSeason && local.read('partner-top-tips-24spring-today') !== today) {
    local.write(key, '0')
    local.write('partner-top-tips-24spring-today', today)
  }
  const closed = Number(local.read(key)) || 0
  return { isSeason, isWanted: closed < AT_MOST, close: () => void local.write(key, String(closed + 1)) }
}

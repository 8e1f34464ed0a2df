/*
 * Supplies the area codes to choose from and finds the row that fits an earlier choice.
 * `useAreaCodes` starts with the built-in rows, requests the full list once per call and passes it
 * to `onList`, the moment at which an earlier choice can be matched again with `nearestArea`. When
 * the request fails, the built-in rows stay.
 */
import { ref } from 'vue'
import { isSilent } from '@/core/api'
import { toast } from '@/core/toast'
import { sameId } from '@/core/session/records'
import { type MobileAreaCode, listAreaCodes } from '../auth.api'
import china from './flags/cn.svg'
import unitedStates from './flags/us.svg'

type Area = Pick<MobileAreaCode, 'id' | 'area_code'>

/** What there is to choose until the platform's own list has come. */
const builtIn: MobileAreaCode[] = [
  { id: '1', area_code: '1', code: 'US', name_en: 'United States', logo: unitedStates },
  { id: '2', area_code: '86', code: 'CN', name_en: 'China', logo: china },
]

/**
 * The id goes first because rows can share a code: id 4 with code 1 finds Canada, although the
 * United States comes earlier in the list.
 */
export const findArea = <T extends Area>(areas: T[], id: string, areaCode: string) =>
  areas.find((area) => sameId(area.id, id)) ?? areas.find(({ area_code }) => area_code === areaCode)

/** Whatever was chosen before the list came must be one of its rows. */
export const nearestArea = <T extends Area>(areas: T[], id: string, areaCode: string) =>
  findArea(areas, id, areaCode) ?? areas.find(({ area_code }) => area_code === '1') ?? areas[0]

/**
 * Letter case doesn't matter in names, a code matches by any part of it, and an empty search
 * matches every row.
 */
export const matchesArea = ({ name_en, area_code }: MobileAreaCode, search: string) =>
  name_en.toLowerCase().includes(search.toLowerCase()) || area_code.includes(search)

export function useAreaCodes(onList: (areas: MobileAreaCode[]) => void) {
  const areas = ref(builtIn)
  void listAreaCodes().then((answer) => {
    if (answer.ok) {
      // An answer without data empties the list, so `onList` has to cope with no rows.
      areas.value = answer.data ?? []
      onList(areas.value)
    } else if (!isSilent(answer)) {
      toast.error(answer.message, { key: 'request' })
    }
  })
  return areas
}

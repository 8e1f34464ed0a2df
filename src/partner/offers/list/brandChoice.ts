import { type Ref, ref, watch } from 'vue'
import { readCarried, takeCarried } from '@/core/pages/carried'
import type { Chosen } from '../filters/filters'

/** Ticks the merchant that the page was opened for, and tells when it is no longer chosen. */
export function useBrandChoice(chosen: Ref<Chosen>, brand: () => string, onBrandOff: () => void) {
  watch(
    brand,
    (now, before) => {
      const others = chosen.value.m_id?.filter(({ value }) => value !== before) ?? []
      chosen.value = { ...chosen.value, m_id: now ? [{ value: now, label: '' }] : others }
    },
    { immediate: true },
  )
  watch(chosen, ({ m_id }) => brand() && !m_id?.some(({ value }) => value === brand()) && onBrandOff())
}

/** The merchant that another page sent along. Once it is taken off, no reload brings it back. */
export function useCarriedBrand() {
  const brand = ref(readCarried<string>('text') ?? '')
  function takeOff() {
    takeCarried('text')
    brand.value = ''
  }
  return { brand, takeOff }
}

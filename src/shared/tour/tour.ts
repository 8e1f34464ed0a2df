import type { PageLocation } from '@/core/pages/pageNames'

export interface TourStep {
  /** A selector; all that match belong to the step. */
  target: string
  title?: string
  content: string
  placement?: 'top' | 'bottom' | 'bottomRight' | 'left' | 'right'
  /** The page on which the step happens. */
  route?: PageLocation
}

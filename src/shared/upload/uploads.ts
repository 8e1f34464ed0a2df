import { reactive } from 'vue'

export interface Upload {
  id: number
  name: string
  /** 0 to 100. */
  percent: number
  isStored: boolean
  /** Why the file wasn't stored. */
  failure: string
  cancel: () => void
}

/** What the mask shows; it lies over the page until the last one is through. */
export const uploads = reactive<Upload[]>([])

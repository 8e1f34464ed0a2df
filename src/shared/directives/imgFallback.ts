import type { Directive } from 'vue'
import { defaultSrc } from '@/core/format'

const fallbacks = new WeakMap<HTMLImageElement, string | undefined>()

function replace({ currentTarget }: Event) {
  const image = currentTarget as HTMLImageElement
  const failed = image.getAttribute('src')
  const fallback = fallbacks.get(image)
  if (failed === defaultSrc()) return
  image.src = fallback && failed !== fallback ? fallback : defaultSrc()
}

/** On an image: what to show when it can't be loaded, and a picture of ours when that fails too. */
export const vImgFallback: Directive<HTMLImageElement, string | undefined> = {
  created(image, { value }) {
    fallbacks.set(image, value)
    image.addEventListener('error', replace)
  },
  beforeUpdate(image, { value }) {
    fallbacks.set(image, value)
  },
}

export { ClickOutside as vOutside } from 'element-plus/es/directives/index.mjs'
export { vImgFallback } from './imgFallback'
export { vInfiniteScroll } from './infiniteScroll'

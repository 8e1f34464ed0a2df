export { ClickOutside as vOutside } from 'element-plus/es/directives/index.mjs'
export { vInfiniteScroll } from './infiniteScroll'

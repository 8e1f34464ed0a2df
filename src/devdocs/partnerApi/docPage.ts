import { defineComponent, h } from 'vue'
import type { ApiDoc } from './apiDoc'
import PageApi from './PageApi.vue'

/** A documentation page. Its record is made when drawn, so that it follows the language. */
export const docPage = (doc: () => ApiDoc) => defineComponent(() => () => h(PageApi, { doc: doc() }))

import { computed, defineComponent, provide, shallowReactive, shallowRef, watch } from 'vue'
import {
  type RouteLocationNormalizedLoaded,
  routeLocationKey,
  routerViewLocationKey,
  useRouter,
} from 'vue-router'
import { type PageName, isAmong } from '@/core/pages/pageNames'
import RouteLayout from '@/core/router/RouteLayout.vue'

type Location = RouteLocationNormalizedLoaded

/** The frame's page that an address shows: the first below the frame that draws something itself. */
export function pageOf({ matched }: Location) {
  const below = matched.slice(matched.findIndex(({ name }) => name === 'home') + 1)
  return below.find(({ components }) => components?.default !== RouteLayout) ?? below.at(-1)
}

/** Holds a page, and lets it see its own addresses only: kept in the background, it doesn't follow the others'. */
const holder = (name: string) =>
  defineComponent({
    name,
    setup(_, { slots }) {
      const { currentRoute } = useRouter()
      const own = shallowRef(currentRoute.value)
      const page = pageOf(own.value)
      watch(
        currentRoute,
        (route) => {
          if (pageOf(route) === page) own.value = route
        },
        { flush: 'sync' },
      )
      const location = Object.defineProperties(
        {},
        Object.fromEntries(
          Object.keys(own.value).map((key) => [
            key,
            { enumerable: true, get: () => own.value[key as keyof Location] },
          ]),
        ),
      ) as Location
      provide(routeLocationKey, shallowReactive(location))
      provide(
        routerViewLocationKey,
        computed(() => own.value),
      )
      return () => slots.default?.()
    },
  })

export const FreshPage = holder('FreshPage')
export const KeptPage = holder('KeptPage')

/** A page is kept with all that it holds if one of them is. */
export const isKept = (route: Location, names: PageName[]) => {
  const page = pageOf(route)
  return [page, ...(page?.children ?? [])].some((each) => isAmong(each?.name, names))
}

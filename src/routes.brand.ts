import type { RouteRecordRaw } from 'vue-router'
import { brandRoutes as auth } from './auth/routes'
import { routes as dashboard } from './brand/dashboard/routes'
import { widgetRoutes } from './shared/widgets/routes'

export const routes: RouteRecordRaw[] = [...auth, ...dashboard, ...widgetRoutes]

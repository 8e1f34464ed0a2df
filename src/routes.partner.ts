import type { RouteRecordRaw } from 'vue-router'
import { partnerRoutes as auth } from './auth/routes'
import { routes as dashboard } from './partner/dashboard/routes'
import { widgetRoutes } from './shared/widgets/routes'

export const routes: RouteRecordRaw[] = [...auth, ...dashboard, ...widgetRoutes]

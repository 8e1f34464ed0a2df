/*
 * Offers the dashboard's banners as a component that is loaded lazily.
 */
import { lazy } from '@/core/lazy'

export const DashboardBanners = lazy(() => import('./banners/DashboardBanners.vue'))

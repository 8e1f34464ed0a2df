/*
 * Registers the ticket pages for brands and partners from one list. Brands get them under `help/`,
 * as in `help/tickets/:id`, and with a permission scope; partners get the paths as listed.
 */
import { defineRoutes } from '@/core/router/featureRoutes'

const pages = [
  { path: 'tickets', name: 'tickets', component: () => import('./TicketsList.vue') },
  { path: 'tickets/submit', name: 'submit', component: () => import('./TicketsSubmit.vue') },
  { path: 'tickets/:id', name: 'ticketsDetail', component: () => import('./TicketsDetail.vue') },
] as const

export default defineRoutes({
  brand: {
    pages: pages.map((page) => ({
      ...page,
      path: `help/${page.path}`,
      meta: { scope: 'view_tickets_menu' },
    })),
  },
  partner: { pages: [...pages] },
})

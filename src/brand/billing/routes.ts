import { currentRoute } from '@/core/pages/current'
import { defineRoutes } from '@/core/router/featureRoutes'
import { useBrandStore } from '@/core/session/brandStore'
import { offerModals } from '@/shared/frame/brand/modals'

/** Whoever leaves the page while the dialog is on its way has given the payment up. */
async function loadBillModal() {
  const store = useBrandStore()
  const { payInfo } = store
  const path = currentRoute()?.path
  const dialog = await import('./pay/BillModal.vue')
  if (currentRoute()?.path !== path && store.payInfo === payInfo) store.payInfo = false
  return dialog
}

offerModals({
  BillModal: loadBillModal,
  PayWaitModal: () => import('./pay/PayWaitModal.vue'),
  ShopifyAuthModal: () => import('./pay/ShopifyAuthModal.vue'),
})

const paymentReturn = () => import('./pay/PaymentReturn.vue')

export default defineRoutes({
  brand: {
    pages: [
      {
        path: 'billing',
        name: 'billing',
        component: () => import('./bills/BillingPage.vue'),
        meta: { scope: 'view_payments_menu' },
      },
      {
        path: 'account/details/payment-methods',
        name: 'payment_methods',
        component: () => import('./cards/PaymentMethodsPage.vue'),
        meta: { scope: 'view_payment_methods' },
      },
    ],
    outside: [
      {
        path: 'payment/success',
        name: 'payment_success',
        component: paymentReturn,
        props: { state: 'success' },
      },
      { path: 'payment/error', name: 'payment_error', component: paymentReturn, props: { state: 'cancel' } },
      {
        path: 'partner_payment',
        name: 'partner_payment',
        component: () => import('./public/PayBalance.vue'),
      },
      {
        path: 'partner_result',
        name: 'partner_result',
        component: () => import('./public/PayBalanceResult.vue'),
      },
    ],
  },
})

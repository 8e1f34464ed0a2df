export { reportPaymentReturn } from './pay/pay.api'

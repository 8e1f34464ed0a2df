/** What other areas use of signing up: the way itself, its fields, and what a channel's address must look like. */
export { default as CustomerCountry } from './fields/CustomerCountry.vue'
export * from './partner/channels'
export { default as SignUp } from './partner/SignUp.vue'

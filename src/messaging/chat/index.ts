export { openChat } from './address'

export { useDecision } from './actions/useDecision'

/** What `plugin.ts` serves: the answers, and the search service's socket. */
export { default } from './core/server'
export { talk } from './world/search/agent'

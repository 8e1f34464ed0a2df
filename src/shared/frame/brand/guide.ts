import type { Id } from '@/core/session/records'

/** These steps of the new user's guide are told over the page, which then has no head. */
export const isGuideOverPage = (step: Id | undefined) => [1, 2, 3, 4].includes(Number(step))

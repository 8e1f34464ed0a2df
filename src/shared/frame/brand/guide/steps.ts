import type { Id } from '@/core/session/records'
import type { t } from './texts'

type Text = Parameters<typeof t>[0]
interface GuideStep {
  title?: Text
  body: Text
  /** Small and amber, below. */
  warning?: Text
  next?: Text
  /** The menu's entry that it explains; cards in the middle have a picture instead. */
  at?: string
  picture?: 'nothing-yet' | 'first-partners'
}

/** The new user's guide: it begins at -4 for brands from the ads product, at 1 for others, and ends after 4. */
export const guideSteps: Record<string, GuideStep> = {
  '-4': { title: 'GUIDE_REPORTS', body: 'GUIDE_REPORTS_BODY', picture: 'nothing-yet' },
  '-3': { title: 'GUIDE_PARTNERS', body: 'GUIDE_PARTNERS_BODY', picture: 'first-partners' },
  '-2': { title: 'GUIDE_EMAIL', body: 'GUIDE_EMAIL_BODY', at: 'settings' },
  '-1': { title: 'GUIDE_FUNDS', body: 'GUIDE_FUNDS_BODY', at: 'payments' },
  0: { title: 'GUIDE_PRODUCTS', body: 'GUIDE_PRODUCTS_BODY', at: 'brand' },
  1: { body: 'COMPONENT_GUIDE_MODAL_KEY1', at: 'settings' },
  2: { body: 'COMPONENT_GUIDE_MODAL_KEY3', next: 'COMPONENT_GUIDE_MODAL_KEY4', at: 'partners' },
  3: { body: 'COMPONENT_GUIDE_MODAL_KEY5', next: 'COMPONENT_GUIDE_MODAL_KEY6', at: 'reports' },
  4: {
    body: 'COMPONENT_GUIDE_MODAL_KEY8',
    warning: 'COMPONENT_GUIDE_MODAL_KEY9',
    next: 'COMPONENT_GUIDE_MODAL_KEY10',
    at: 'brand',
  },
}

export const FINISHED = 5
/** Put aside: two small buttons close or repeat the guide. */
export const FOLDED = 'cycle'

/** These steps are told over the page, which then has no head. */
export const isGuideOverPage = (step: Id | undefined) => [1, 2, 3, 4].includes(Number(step))

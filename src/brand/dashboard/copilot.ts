/*
 * Tells whether the assistant can be offered and lists the questions to start it with.
 */
import { Newspaper, TrendingDown, UserPlus } from '@lucide/vue'
import type { Component } from 'vue'
import { COPILOT_SCRIPT } from '@/core/settings'
import { t } from './texts'

declare global {
  interface Window {
    /** The assistant's script brings it. */
    __qxCopilot?: { open(): void; triggerWorkflow?(prompt: string): void }
  }
}

interface AiQuickAction {
  id: string
  icon: Component
  label: string
  prompt: string
}

/**
 * A configured script counts even before it has run, so true does not prove that
 * `window.__qxCopilot` exists yet.
 */
export const hasCopilot = () => Boolean(COPILOT_SCRIPT || window.__qxCopilot)

/**
 * Label and prompt are the same text, except for the newsletter, whose prompt has its own.
 */
export const quickActions = (): AiQuickAction[] => [
  { id: 'sales', icon: TrendingDown, label: t('DASHBOARD_ASK_DROP'), prompt: t('DASHBOARD_ASK_DROP') },
  { id: 'partners', icon: UserPlus, label: t('DASHBOARD_ASK_PARTNERS'), prompt: t('DASHBOARD_ASK_PARTNERS') },
  {
    id: 'newsletter',
    icon: Newspaper,
    label: t('DASHBOARD_ASK_NEWSLETTER'),
    prompt: t('DASHBOARD_ASK_NEWSLETTER_PROMPT'),
  },
]

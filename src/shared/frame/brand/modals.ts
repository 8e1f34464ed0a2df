import { type Component, shallowReactive } from 'vue'
import { lazy } from '@/core/lazy'
import type { Invitation } from '@/core/session/brandStore'
import type { Id } from '@/core/session/records'

/** The dialogs that any brand screen opens through the store, with what each is given. */
export interface BrandModals {
  AffiliateProgram: {
    uid?: Id
    isVisible: boolean
    setInfluence: (change: Partial<Invitation>) => void
    onClose?: () => void
  }
  InfluencerCampaign: { userId?: Id | Id[]; userName: string; onClose?: () => void }
  ChatModel: { mediumId?: Id; userId?: Id; onClose?: () => void }
  BillModal: { visible: boolean; onClose?: () => void }
  /** These show and close by themselves. */
  PayWaitModal: object
  ShopifyAuthModal: object
  MsgDrawer: object
}

type Offer = { [Name in keyof BrandModals]?: () => Promise<{ default: Component<BrandModals[Name]> }> }

const offered = shallowReactive<Partial<Record<keyof BrandModals, Component>>>({})

/** An area's dialogs join when its routes do; each is loaded when first wanted. */
export function offerModals(modals: Offer) {
  for (const [name, load] of Object.entries(modals))
    offered[name as keyof BrandModals] = lazy(load as () => Promise<Component>)
}

export const modal = (name: keyof BrandModals) => offered[name]

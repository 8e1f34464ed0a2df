/*
 * Fetches what a shopper is offered in place of a dead link, and a working link for the product or
 * shop they pick. Both requests go through `ask`, which unpacks the envelope of these endpoints
 * into the usual answer.
 */
import { done, failed } from '@/core/answer'
import { type Answer, ApiClient, reading } from '@/core/api'
import type { Id } from '@/core/session/records'
import type { AmazonProduct } from '@/partner/offers'

export interface Recommendations {
  products: AmazonProduct[]
  shops: { id: Id; m_id: Id; logo?: string; site_name: string }[]
}

export type LinkTarget = { product_id: Id } | { m_id: Id }

/** These answer with an envelope of their own. */
async function ask<T>(action: string, params: Record<string, Id>): Promise<Answer<T>> {
  const answer = await ApiClient.get<{ status: Id; info?: string; data: T } | null>(`/api/link/${action}`, {
    params,
    isBare: true,
  })
  if (!answer.ok) return answer
  // The status may come as 200 or '200'. An empty answer becomes NaN here and is refused, so
  // `data!` is reached with an envelope present.
  return Number(answer.data?.status) === 200 ? done(answer.data!.data) : failed('refused', answer.data?.info)
}

export const listRecommendations = async (track: string) =>
  reading(
    await ask<Partial<Recommendations> | null>('recommend_list', { track }),
    (data): Recommendations => ({ products: data?.products ?? [], shops: data?.shops ?? [] }),
  )

export const getWorkingLink = (track: string, target: LinkTarget) =>
  ask<{ link?: string } | null>('get_link', { track, ...target })

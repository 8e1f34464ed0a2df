import { type Answer, ApiClient, reading } from '@/core/api'
import type { Id } from '@/core/session/records'
import { type ProgramSiteEntry, toSites } from '@/partner/catalogue'

interface Merchant {
  /** The programme's id. */
  id: Id
  m_id: Id
  site_url: string
}

/** The partner's channels that a brand has approved. */
export interface RelatedChannels {
  list: { id: Id; host: string }[]
  merchant?: Merchant
}

export const getRelatedChannels = (which: { m_id: Id; status: 'adopt' } | { is_amazon: true }) =>
  ApiClient.get<RelatedChannels>('/api_admin.php?a=user/related_channels', { params: which })

export type ProgrammeChannels = Merchant & { channels: ProgramSiteEntry[] }

/** The channels that have asked come first; only the others can apply. */
export const getProgrammeChannels = async (m_id: Id) =>
  reading(
    await ApiClient.get<Merchant & { site_apply_list?: unknown; site_no_apply_list?: unknown }>(
      '/api_admin.php?a=brand/detail',
      // The link form and the application may ask at the same time.
      { params: { m_id, detail_type: 'detail' }, skipPending: true },
    ),
    (programme): ProgrammeChannels => ({
      ...programme,
      channels: [
        ...toSites(programme.site_apply_list).map((site) => ({
          ...site,
          status: site.status ?? ('other' as const),
        })),
        ...toSites(programme.site_no_apply_list).map((site) => ({ ...site, status: undefined })),
      ],
    }),
  )

/** The channels that links can be made for; where the usual request names none, the programme may. */
export async function getLinkChannels(m_id: Id): Promise<Answer<RelatedChannels>> {
  const answer = await getRelatedChannels({ m_id, status: 'adopt' })
  if (!answer.ok || answer.data?.list?.length) return answer
  return reading(await getProgrammeChannels(m_id), ({ channels, ...merchant }) => ({
    list: channels.filter(({ status }) => status === 'approved'),
    merchant,
  }))
}

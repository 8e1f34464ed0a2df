import { computed, nextTick, ref, useTemplateRef } from 'vue'
import { sayFailure, useLoad } from '@/core/api'
import type { Id } from '@/core/session/records'
import { getTrackingLinks, hasComma, joinedTags } from '@/partner/catalogue'
import type { RelatedChannels } from '../channels.api'
import { t } from './texts'

type LinkFields = Omit<Parameters<typeof getTrackingLinks>[0], 'id' | 'site_id'>

/** What the link forms of all sources share. The form is placed under the name "form". */
export function useLinkForm(channelInfo: () => RelatedChannels) {
  const site = ref<Id | null>(channelInfo().list[0]?.id ?? null)
  const tags = ref([''])
  const canBuild = computed(() => channelInfo().list.length > 0 && Boolean(channelInfo().merchant?.id))

  const channelSelect = computed(() => {
    const options = channelInfo().list.map(({ id, host }) => ({ value: id, label: `${host} (${id})` }))
    return {
      options,
      disabled: !options.length,
      hint: options.length ? undefined : t('COLLAB_NO_CHANNEL_FOR_LINK'),
    }
  })

  const { data, busy, load } = useLoad(getTrackingLinks)
  /** Links in sight, or on their way, are shown only while they are for the chosen channel. */
  const askedFor = ref<Id>()
  const links = computed(() => (askedFor.value === site.value && data.value) || {})
  const form = useTemplateRef<HTMLFormElement>('form')

  /** Gives the links, unless they weren't asked for, didn't come or were overtaken. */
  async function ask(fields: LinkFields) {
    const { merchant } = channelInfo()
    if (tags.value.some(hasComma) || !merchant || site.value === null) return
    const site_id = (askedFor.value = site.value)
    data.value = undefined
    const answer = await load({ site_id, id: merchant.id, u_tag: joinedTags(tags.value), ...fields })
    if (!answer) return
    if (!answer.ok) return void sayFailure(answer)
    // The links appear below the drawer's edge.
    void nextTick(() => form.value?.lastElementChild?.scrollIntoView({ block: 'nearest' }))
    return { ...answer.data, site_id }
  }

  return {
    site,
    tags,
    channelSelect,
    canBuild,
    canCopy: computed(() => canBuild.value && !busy.value),
    busy,
    links,
    notices: computed(() => ({ done: t('ALL_COPY_SUCCESS2'), failed: t('COMMON_MESSAGE_KEY5') })),
    ask,
  }
}

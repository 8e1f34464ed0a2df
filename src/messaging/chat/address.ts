import { omit } from 'es-toolkit'
import { computed, watch } from 'vue'
import { type LocationQueryRaw, useRoute, useRouter } from 'vue-router'
import { currentRoute, goTo } from '@/core/pages/current'
import { RUNNING_MODE } from '@/core/runMode'
import { useBrandStore } from '@/core/session/brandStore'
import type { Id } from '@/core/session/records'
import { local } from '@/core/storage'
import { draftKeys, inboxQuery } from '@/shared/frame/phone/shell'

/** A campaign's draft on which a brand gives feedback. */
export type ChatDraft = Record<(typeof draftKeys)[number], Id>

/** `chatuid` is a partner's user id for brands, and a brand's `m_id` for partners. */
export type Party = { chatuid: Id; chatName?: string; chatPid?: Id }

/** Opens a conversation from any screen: over the page for brands, on a page of its own for partners. */
export function openChat(party: Party, draft?: ChatDraft) {
  const query = { modal: 'chat', ...party, ...draft }
  if (RUNNING_MODE !== 'brand') return goTo({ name: 'chat', query })
  const { name, params, query: own } = currentRoute()!
  return goTo({ name: name!, params, query: { ...inboxQuery(own), ...query } })
}

/** The address alone says what is open. Pages that show one pane at a time need no `modal`, and leave no history. */
export function useChatAddress(isOnePane: () => boolean) {
  const route = useRoute()
  const router = useRouter()
  const text = (key: string) => String(route.query[key] ?? '')
  const chatuid = computed(() => text('chatuid'))
  const draft = computed(() =>
    RUNNING_MODE === 'brand' && text('draft_id')
      ? (Object.fromEntries(draftKeys.map((key) => [key, text(key)])) as ChatDraft)
      : undefined,
  )

  /** A late answer may want to close something here when another page, with a query of its own, is open already. */
  const isOpen = () => router.currentRoute.value.path === route.path
  const go = async (query: LocationQueryRaw, replace: boolean) =>
    isOpen() && router.push({ query, hash: route.hash, replace })
  const show = (modal: string, party?: Party) =>
    go({ ...inboxQuery(route.query), ...(isOnePane() ? {} : { modal }), ...party }, isOnePane())
  const dropDraft = () => go(omit(route.query, draftKeys), true)

  // Whoever changes the partner alone leaves a draft behind that is not this partner's.
  watch([chatuid, () => text('draft_id')], ([now, draftNow], [before, draftBefore]) => {
    if (before && now !== before && draftNow && draftNow === draftBefore) void dropDraft()
  })

  return {
    chatuid,
    draft,
    dropDraft,
    open(party: Party) {
      if (RUNNING_MODE === 'brand')
        local.write('chat_uid', JSON.stringify({ [useBrandStore().brandId]: party.chatuid }))
      if (String(party.chatuid) !== chatuid.value || text('modal') === 'msg') void show('chat', party)
    },
    back() {
      if (RUNNING_MODE === 'brand') local.remove('chat_uid')
      return show('msg')
    },
    close: (replace = isOnePane()) => go(inboxQuery(route.query), replace),
  }
}

export type ChatAddress = ReturnType<typeof useChatAddress>

import { omit } from 'es-toolkit'
import { useRoute, useRouter } from 'vue-router'
import type { Id } from '@/core/session/records'

/** The address says whose profile is open: `id` is a user's, `applyId` an application's. */
export function useProfileAddress() {
  const route = useRoute()
  const router = useRouter()
  return {
    openProfile: ({ uid, apply_id }: { uid: Id; apply_id?: Id }) =>
      router.replace({ query: { ...route.query, id: uid, applyId: apply_id || undefined } }),
    closeProfile: () => router.replace({ query: omit(route.query, ['id', 'applyId']) }),
  }
}

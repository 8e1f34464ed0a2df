import { computed } from 'vue'
import { useBrandStore } from '@/core/session/brandStore'
import { permittedMenu } from './menu'
import { brandMenuTree } from './menuTree'

/** The menu of whoever is signed in; it follows the brand and the rights. */
export function useMenu() {
  const store = useBrandStore()
  return computed(() => permittedMenu(brandMenuTree, store.accountDetails, store.userPermission))
}

import { reading } from '../answer'
import { ApiClient } from '../api/client'
import { removePartnerAuthCookie } from '../hosts'
import { RUNNING_MODE } from '../runMode'
import { usePartnerStore } from '../session/partnerStore'
import { type BrandUserInfo, type PartnerUserInfo, sameId } from '../session/records'
import { session } from '../storage'
import { t } from '../texts'

type Person = Partial<Pick<PartnerUserInfo, 'uid' | 'sub_user' | 'uname' | 'email'>>

async function whoHas(token: string) {
  const answer = await ApiClient.get<unknown>('/api_admin.php?a=user/userInfo', {
    skipStoreAuthorization: true,
    skipPending: true,
    headers: { Authorization: token },
  })
  return reading(answer, (account): Person =>
    RUNNING_MODE === 'brand' ? (account as BrandUserInfo).user : (account as PartnerUserInfo),
  )
}

const isSamePerson = (one: Person, other: Person) =>
  sameId(one.uid, other.uid) && (one.sub_user?.id ?? '') === (other.sub_user?.id ?? '')

/** Anybody can make a link into an account of theirs, and read there what is entered by whoever doesn't notice. */
export async function mayReplace(
  open: string,
  token: string,
  ask: (question: string) => boolean | Promise<boolean>,
) {
  if (!open || open === token) return true
  const [next, now] = await Promise.all([whoHas(token), whoHas(open)])
  if (!next.ok) return false
  // The session has ended, so nobody is signed in.
  if (now.outcome === 'refused') return true
  if (now.ok && isSamePerson(next.data, now.data)) return true
  const { uname, email } = next.data
  return ask(t('ENTRY_LINK_SWITCH', [[uname, email].filter(Boolean).join(', ')]))
}

/** The public site sends partners here with a token in the address, which never stays in the history. */
export async function followEntryLink() {
  const query = new URLSearchParams(location.search)
  const token = query.get('token')
  // On a network's portal a token is the network's own.
  if (!token || /^(\/[a-z]{2})?(\/partner)?\/offers(\/|$)/.test(location.pathname)) return false
  const store = usePartnerStore()
  if (await mayReplace(store.token, token, (question) => window.confirm(question))) {
    // Of two cookies with one name the browser tells the older first.
    removePartnerAuthCookie()
    store.setToken(token)
  }

  const brand = query.get('id')
  const page = brand
    ? `brands/detail?id=${encodeURIComponent(brand)}`
    : (session.read('refer-name') ?? 'dashboard')
  location.replace(`/partner/${page}`)
  return true
}

const authPages: unknown[] = ['login', 'mobile-login', 'signup', 'reset', 'resetindex']

const isAuthPage = (name: unknown) => authPages.includes(name)

/** Whoever is signed in doesn't come back to sign-in from inside the app. */
export const leadsToSignIn = (to: unknown, from: unknown) =>
  isAuthPage(to) && Boolean(from) && !isAuthPage(from)

interface Place {
  page: unknown
  /** The first page after signing in. */
  isRoot: boolean
  canGoBack?: boolean
}

/** Where nothing is open to close, Back either leaves the app or goes to the page before. */
export const leavesApp = ({ page, isRoot, canGoBack }: Place) =>
  isAuthPage(page) || isRoot || canGoBack === false

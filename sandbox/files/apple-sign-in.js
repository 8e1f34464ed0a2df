/** Plays the script that Apple gives to web sites: the same two calls, and a page of test identities. */
let config
window.AppleID = {
  auth: {
    init: (given) => (config = given),
    async signIn() {
      location.assign(`/a/identity/apple?${new URLSearchParams(config)}`)
    },
  },
}

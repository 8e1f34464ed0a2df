import { reactive } from 'vue'

/** The picture's characters and what the back end knows the picture by. */
export function useCaptcha() {
  const captcha = reactive({
    verify_code: '',
    sid_client: `${Math.random()}_${Math.random()}`,
    rand: String(Math.random()),
  })
  const renew = () => (captcha.rand = String(Math.random()))
  return { captcha, renew }
}

export interface Captcha {
  /** The characters that somebody copied from the picture. */
  verify_code: string
  /** What the back end knows the picture by. */
  sid_client: string
  rand: string
}

export const newCaptcha = (): Captcha => ({
  verify_code: '',
  sid_client: `${Math.random()}_${Math.random()}`,
  rand: String(Math.random()),
})

export const anotherPicture = (captcha: Captcha): Captcha => ({
  ...captcha,
  verify_code: '',
  rand: String(Math.random()),
})

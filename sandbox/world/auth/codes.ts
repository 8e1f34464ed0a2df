import { brandUsers, refuse, type BrandUser, type World } from '~sandbox/core'

const digits = (text: string) => text.replace(/\D/g, '')

/** A number typed with its area code or without. */
export const byPhone = (world: World, typed: string) =>
  world
    .get(brandUsers)
    .find(({ area_code, phone }) =>
      [phone, area_code + phone, `00${area_code}${phone}`].includes(digits(typed)),
    )

export const numberOf = ({ area_code, phone }: Pick<BrandUser, 'area_code' | 'phone'>) =>
  `+${area_code} ${phone}`

export function newCode(world: World, length: number) {
  const from = 10 ** (length - 1)
  return String(from + ((world.newId() * 7919) % (9 * from)))
}

/** The code last sent to a number or address counts, and none before it. */
export function checkCode(world: World, to: string, code: string) {
  const sent = world.letters.find((letter) => letter.to === to && letter.code)
  if (!sent || sent.code !== code) refuse(1001, 'This code is wrong')
  delete sent.code
}

export function mailCode(world: World, to: string, subject: string) {
  const code = newCode(world, 6)
  world.mail(to, { subject, body: `${code} is your code. It is good for ten minutes.`, code })
}

/*
 * Draws a picture of four characters as SVG and later checks what was typed against it. The text
 * waits in a record of the world: the picture is asked for with its key in `email`, and the check
 * rebuilds that key as `rand_sid_client`, so both requests must agree on it.
 */
import { actions, open, records, refuse, type Call } from '~sandbox/core'

const captchas = records('captchas', (): Record<string, string> => ({}))
const characters = 'ACDEFHJKMNPRTUVWXY34679'

/**
 * The tilt follows from the character code, so one text gives one picture: A is 65, and 65 * 7 %
 * 40 - 20 turns it by -5 degrees.
 */
const draw = (text: string) => `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 112 40">
  <rect width="112" height="40" fill="#ebf0f1"/>
  <path d="M0 12 112 30M0 33 112 9" stroke="#a2abad"/>
  ${[...text]
    .map((letter, place) => {
      const turn = ((letter.charCodeAt(0) * 7) % 40) - 20
      return `<text x="${14 + place * 24}" y="28" transform="rotate(${turn} ${20 + place * 24} 22)" font-family="monospace" font-size="24" font-weight="bold" fill="#034250">${letter}</text>`
    })
    .join('')}
</svg>`

/** Each picture is good for one try. */
export function checkCaptcha({ world, input }: Call) {
  const known = world.get(captchas)
  const key = `${input.text('rand')}_${input.text('sid_client')}`
  const text = known[key]
  delete known[key]
  if (!text || text !== input.text('verify_code').toUpperCase())
    refuse(1005, 'These are not the characters in the picture')
}

export default actions({
  'common/verifyCode': open(({ world, input }) => {
    const pick = () => characters[Math.floor(Math.random() * characters.length)]!
    // `??=` keeps the text already drawn for this key, so loading the picture again shows the same
    // characters until checkCaptcha removes them.
    const text = (world.get(captchas)[input.text('email')] ??= pick() + pick() + pick() + pick())
    return new Response(draw(text), {
      headers: { 'content-type': 'image/svg+xml', 'cache-control': 'no-store' },
    })
  }),
})

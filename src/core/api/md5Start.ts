const steps = Array.from({ length: 64 }, (_, step) => step)
const sines = Int32Array.from(steps, (step) => Math.floor(Math.abs(Math.sin(step + 1)) * 2 ** 32))
const places = Int32Array.from(steps, (step) => [step, 5 * step + 1, 3 * step + 5, 7 * step][step >> 4]! & 15)
const turns = [7, 12, 17, 22, 5, 9, 14, 20, 4, 11, 16, 23, 6, 10, 15, 21]
const turnOf = Int32Array.from(steps, (step) => turns[(step >> 4) * 4 + (step & 3)]!)

/** Works 16 words of a text into an MD5 state. */
function mix(state: Int32Array, words: Int32Array, from: number) {
  // Taken apart by a pattern, a typed array is many times slower.
  let a = state[0]!
  let b = state[1]!
  let c = state[2]!
  let d = state[3]!
  for (let step = 0; step < 64; step++) {
    let f = c ^ (b | ~d)
    if (step < 16) f = (b & c) | (~b & d)
    else if (step < 32) f = (d & b) | (~d & c)
    else if (step < 48) f = b ^ c ^ d
    const sum = (a + f + sines[step]! + words[from + places[step]!]!) | 0
    const turn = turnOf[step]!
    a = d
    d = c
    c = b
    b = (b + ((sum << turn) | (sum >>> (32 - turn)))) | 0
  }
  state[0]! += a
  state[1]! += b
  state[2]! += c
  state[3]! += d
}

/**
 * For many MD5 digests of texts that differ by a number in them: works what stands before it through once, and tells
 * with how many zero bits (32 at most) the digest starts. Libraries begin with the first letter each time, which is
 * most of the work. After the number come at most 100 ASCII characters.
 */
export function zeroBitsWith(before: string, after: string) {
  const text = new TextEncoder().encode(before)
  const done = text.length & ~63
  const common = Int32Array.of(0x67452301, 0xefcdab89, 0x98badcfe, 0x10325476)
  for (let at = 0; at < done; at += 64) mix(common, new Int32Array(text.slice(at, at + 64).buffer), 0)

  const rest = text.length - done
  const bytes = new Uint8Array(192)
  const words = new Int32Array(bytes.buffer)
  const state = new Int32Array(4)
  bytes.set(text.subarray(done))
  let digits = 0
  let least = 0
  let most = -1
  let end = 0

  function leaveRoomFor(count: number) {
    const length = rest + count + after.length
    digits = count
    least = count > 1 ? 10 ** (count - 1) : 0
    most = 10 ** count - 1
    end = ((length + 72) >> 6) * 16
    bytes.fill(0, rest)
    bytes.set(new TextEncoder().encode(after), rest + count)
    bytes[length] = 0x80
    words[end - 2] = (done + length) * 8
  }

  return (number: number) => {
    if (number < least || number > most) leaveRoomFor(String(number).length)
    for (let i = digits - 1, left = number; i >= 0; i--, left = (left / 10) | 0)
      bytes[rest + i] = 48 + (left % 10)
    for (let i = 0; i < 4; i++) state[i] = common[i]!
    for (let from = 0; from < end; from += 16) mix(state, words, from)
    const word = state[0]!
    return Math.clz32((word << 24) | ((word & 0xff00) << 8) | ((word >>> 8) & 0xff00) | (word >>> 24))
  }
}

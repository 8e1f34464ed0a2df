const SCRIPT = '<img src=x onerror="window.ran=1"><script>window.ran=1</script>'
const ADDRESS = /^(https?:\/\/|\/|[\w-]+(\.[\w-]+)*\.(com|example)\b)/
/** The texts that get a script. Codes and dates keep their value, or no page would be drawn at all. */
const WORDS = /[a-z] \w/i

/** The same answer, in which every text brings a script and every address is one. */
export function spoilt(value: unknown): unknown {
  if (Array.isArray(value)) return value.map(spoilt)
  if (value && typeof value === 'object')
    return Object.fromEntries(Object.entries(value).map(([key, each]) => [key, spoilt(each)]))
  if (typeof value !== 'string') return value
  if (ADDRESS.test(value)) return 'javascript:window.ran=1'
  return WORDS.test(value) ? value + SCRIPT : value
}

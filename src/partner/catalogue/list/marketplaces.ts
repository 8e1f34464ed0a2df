const flags = import.meta.glob<string>('@/shared/look/flags/*.svg', { eager: true, import: 'default' })

/** Amazon's marketplaces, in the order in which people see them. */
export const marketplaces = ['US', 'MX', 'CA', 'DE', 'UK', 'ES', 'FR', 'IT', 'NL'].map((code) => {
  const country = code === 'UK' ? 'gb' : code.toLowerCase()
  return { code, flag: flags[`/src/shared/look/flags/${country}.svg`]! }
})

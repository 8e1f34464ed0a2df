const flags = import.meta.glob<string>('./flags/*.svg', { eager: true, import: 'default' })

/** The flag of one of Amazon's marketplaces, if we have it. */
export const flagOf = (code: string) => flags[`./flags/${code.toLowerCase().replace('uk', 'gb')}.svg`]

export interface SelectOption {
  label: string
  value: string | number
  /** Heads the indented rows below it; it can't be chosen. */
  isGroup?: boolean
  indent?: boolean
  /** Markup shown in place of the label. */
  custom?: string
  tip?: string
  disabled?: boolean
}

const valuesOf = (options: SelectOption[]) => new Set(options.map(({ value }) => String(value)))

export const choosable = (options: SelectOption[]) => options.filter(({ isGroup }) => !isGroup)

export function isAllChosen(options: SelectOption[], chosen: SelectOption[]) {
  const values = valuesOf(chosen)
  const rows = choosable(options)
  return rows.length > 0 && rows.every(({ value }) => values.has(String(value)))
}

export function toggle(option: SelectOption, chosen: SelectOption[]) {
  const others = chosen.filter(({ value }) => String(value) !== String(option.value))
  return others.length < chosen.length ? others : [...chosen, option]
}

/** All of the options, or none of them when all are chosen; what else is chosen stays. */
export function toggleAll(options: SelectOption[], chosen: SelectOption[]) {
  const values = valuesOf(options)
  const others = chosen.filter(({ value }) => !values.has(String(value)))
  return isAllChosen(options, chosen) ? others : [...others, ...choosable(options)]
}

/** A search leaves the heads of groups standing. */
export function rowsToShow(options: SelectOption[], folded: ReadonlySet<SelectOption['value']>, search = '') {
  const wanted = search.toLowerCase()
  let isFolded = false
  return options.filter(({ isGroup, indent, label, value }) => {
    if (isGroup) isFolded = folded.has(value)
    return isGroup || (label.toLowerCase().includes(wanted) && !(indent && isFolded))
  })
}

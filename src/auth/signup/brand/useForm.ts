import { reactive } from 'vue'

/**
 * A form whose fields are held against their rules once they were left, and all of them when it is to be sent.
 * A rule gives the message to show, or nothing. `v-bind="field('email')"` ties a field to its rule.
 */
export function useForm<Fields extends object>(
  form: Fields,
  rules: { [Name in keyof Fields & string]?: (value: Fields[Name]) => string | false },
) {
  type Name = keyof typeof rules
  const left = reactive(new Set<string>())
  const problem = (name: Name) => rules[name]?.(form[name]) || ''
  const leave = (name: Name) => void left.add(name)

  return {
    leave,
    field(name: Name) {
      const errorMsg = left.has(name) ? problem(name) : ''
      return { error: Boolean(errorMsg), errorMsg, onBlur: () => leave(name) }
    },
    isSound() {
      const names = Object.keys(rules) as Name[]
      names.forEach((name) => left.add(name))
      return !names.some(problem)
    },
  }
}

/*
 * Exports a function that builds a table of section, label and page path.
 */
import type { Entrances } from '~sandbox/core'

export default (() => ({
  'Brand pages without a menu entry, once signed in': {
    'Private rates of a commission rule (nora)': '/brand/program/commission-rules/private-rates/118421',
  },
})) satisfies Entrances

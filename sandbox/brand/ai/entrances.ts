/*
 * Lists links to brand pages that the menu does not offer, for use once signed in.
 */
import type { Entrances } from '~sandbox/core'

export default (() => ({
  'Brand pages without a menu entry, once signed in': {
    'GEO analysis': '/brand/ai-center/geo-analysis',
    'Media insights (dana has no access)': '/brand/ai-center/ai-publisher-insight',
    'AI writing tools': '/brand/tools/ai-content',
  },
})) satisfies Entrances

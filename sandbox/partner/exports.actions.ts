/*
 * Exports brands as a CSV file.
 */
import { actions, brands, csvFile, partner, startExport } from '~sandbox/core'

export default actions({
  'brand/download': partner((call) => {
    const ids = call.input.list('ids').map(Number)
    // An empty list of ids means every brand.
    const rows = call.world
      .get(brands)
      .filter(({ id }) => !ids.length || ids.includes(id))
      .map(({ id, sitename, site_url, commission }) => ({ id, sitename, site_url, commission }))
    // Without rows, undefined is passed instead of a file.
    startExport(call, 'Brands', rows.length ? csvFile('brands.csv', rows) : undefined)
  }),
})

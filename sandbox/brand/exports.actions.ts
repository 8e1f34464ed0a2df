/*
 * Exports the partners who have joined the brand as a sheet: relations with the status "adopt"
 * select them, and matching by `uid` gives a partner with several relations just one row.
 */
import { actions, brand, partners, relations, startExport, xlsxFile } from '~sandbox/core'

export default actions({
  'performance/list_export_v2': brand(async (call) => {
    const joined = call.world
      .get(relations)
      .filter(({ brand, status }) => brand === call.brand.id && status === 'adopt')
    const rows = call.world
      .get(partners)
      .filter(({ uid }) => joined.some((relation) => relation.uid === uid))
      .map(({ uid, name, email }) => ({ Partner: name, Id: uid, Email: email }))
    startExport(call, 'Performance', await xlsxFile('performance.xlsx', rows))
  }),
})

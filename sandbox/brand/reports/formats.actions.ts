/*
 * Lists, adds and removes saved report views, all held in the one array that the world keeps under
 * formats. Listing goes through formatsOf, which checks the scope for the from_type asked for
 * before it filters by brand, and creating reuses it. Deleting has to find the record by its id
 * first, since the from_type stored there decides which scope is needed.
 */
import type { createFormat, listFormats } from '@/brand/reports/grouped/formats.api'
import { type BrandCall, actions, brand, checkScope, refuse } from '~sandbox/core'
import { formatAsked, formats } from './formats.records'

const checkReport = (call: BrandCall, fromType: string) =>
  checkScope(call, fromType ? 'view_multiplatform_performance' : 'view_reports_menu')

function formatsOf(call: BrandCall) {
  const fromType = call.input.text('from_type')
  checkReport(call, fromType)
  return call.world.get(formats).filter((one) => one.brand === call.brand.id && one.from_type === fromType)
}

export default actions({
  'performance/report_format_list': brand<typeof listFormats>((call) => ({ list: formatsOf(call) })),

  'performance/create_report_format': brand<typeof createFormat>((call) => {
    const { world, input } = call
    const title = input.text('title') || refuse(1, 'A view needs a name')
    // The call to formatsOf also checks the scope, so it has to stay ahead of the push. Titles
    // clash only within one brand and one from_type.
    if (formatsOf(call).some((one) => one.title === title)) refuse(1, 'A view of this name exists already')
    const format_id = world.newId()
    world.get(formats).push({
      format_id,
      brand: call.brand.id,
      from_type: input.text('from_type'),
      title,
      arranged_by: input.text('arranged_by'),
      columns: input.text('columns'),
    })
    return format_id
  }),

  'performance/delete_report_format': brand((call) => {
    const format = formatAsked(call) ?? refuse(1, 'This view no longer exists')
    checkReport(call, format.from_type)
    const all = call.world.get(formats)
    // The format came out of this same array, so indexOf finds it by identity and the splice
    // removes that one record in place.
    all.splice(all.indexOf(format), 1)
  }),
})

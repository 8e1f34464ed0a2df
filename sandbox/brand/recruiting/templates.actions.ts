/*
 * Keeps a brand's mail templates and the folders they are sorted into. The link is held by the
 * template, as a list of folder ids, so one template can sit in several folders or in none.
 * Reading goes through foldersOf and templatesOf, while additions and removals are made on the
 * world's own lists.
 */
import { pull } from 'es-toolkit'
import type { listFolders, saveFolder, searchTemplates } from '@/brand/partners/mail/mail.api'
import { actions, now, refuse, type BrandCall } from '~sandbox/core'
import {
  foldersOf,
  keeper,
  mailTemplates,
  templateFolders,
  templatesOf,
} from '~sandbox/world/messaging/templates.records'

const named = ({ input }: BrandCall) => input.text('name') || refuse(1, 'A name is missing')
/**
 * Searches just the rows it is given, so an id outside of them is refused as missing.
 */
const asked = <Row extends { id: number }>({ input }: BrandCall, rows: Row[]) =>
  rows.find(({ id }) => id === input.number('id')) ?? refuse(1, 'This does not exist')

export default actions({
  'newsletter/group_list': keeper<typeof listFolders>(foldersOf),

  'newsletter/search_template': keeper<typeof searchTemplates>((call) => {
    const found = templatesOf(call).filter(({ name }) => call.input.finds('word', name))
    // A template in two folders is listed under both; one in none would otherwise vanish, so it
    // goes into an extra group with id 0, added when needed.
    const loose = found.filter(({ folders }) => !folders.length)
    return [
      ...foldersOf(call).map(({ id, name }) => ({
        group_id: id,
        group_name: name,
        template_list: found.filter(({ folders }) => folders.includes(id)),
      })),
      ...(loose.length ? [{ group_id: 0, group_name: 'In no folder', template_list: loose }] : []),
    ]
  }),

  'newsletter/save_group': keeper<typeof saveFolder>((call) => {
    const name = named(call)
    // Object.assign returns the stored folder itself, so renaming and creating both answer with a
    // folder.
    if (call.input.has('id')) return Object.assign(asked(call, foldersOf(call)), { name })
    const folder = { id: call.world.newId(), brand: call.brand.id, name }
    call.world.get(templateFolders).push(folder)
    return folder
  }),

  'newsletter/save_template': keeper((call) => {
    const { world, brand, input } = call
    // The folders are built from existing ones, so unknown ids drop out: group_ids 3 and 99 with
    // folders 3 and 4 give [3]. Saving replaces the whole list.
    const written = {
      name: named(call),
      subject: input.text('subject'),
      content: input.text('content'),
      folders: foldersOf(call).flatMap(({ id }) => (input.list('group_ids').includes(String(id)) ? id : [])),
      updated_time: now(),
    }
    if (input.has('id')) Object.assign(asked(call, templatesOf(call)), written)
    else world.get(mailTemplates).push({ id: world.newId(), brand: brand.id, ...written })
  }),

  'newsletter/del_template': keeper((call) => {
    const gone = templatesOf(call).filter(({ id }) => call.input.list('ids').includes(String(id)))
    if (!gone.length) refuse(1, 'This does not exist')
    // pull removes in place, so the world's list itself shrinks.
    pull(call.world.get(mailTemplates), gone)
  }),

  'newsletter/del_group': keeper((call) => {
    const folder = asked(call, foldersOf(call))
    const held = templatesOf(call).filter(({ folders }) => folders.includes(folder.id))
    // This filter also changes the templates: pull takes the folder's id out of each one and
    // returns what is left. Deleting folder 3 turns [3, 5] into [5] and keeps the template, while
    // [3] becomes empty and the template goes too.
    const homeless = held.filter(({ folders }) => !pull(folders, [folder.id]).length)
    pull(call.world.get(mailTemplates), homeless)
    pull(call.world.get(templateFolders), [folder])
  }),
})

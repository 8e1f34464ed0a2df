/*
 * Manages a brand's partner groups and who belongs to them. Each action reaches groups through
 * `own`, which checks the permission and returns the list that adding and deleting change in
 * place.
 */
import type { listGroups } from '@/brand/partners/partner-groups/groups.api'
import { actions, brand, checkScope, refuse, relations, type BrandCall } from '~sandbox/core'
import { DEFAULT_GROUP, groupIdOf, groupsOf } from '~sandbox/world/account/groups.records'

function own(call: BrandCall) {
  checkScope(call, 'view_partners_menu')
  return groupsOf(call.world, call.brand.id)
}
const asked = (call: BrandCall, field = 'id') =>
  own(call).find(({ id }) => id === call.input.number(field)) ?? refuse(1, 'This group does not exist')
/**
 * Editing and deleting both pass through here, so the default group can be neither renamed nor
 * removed.
 */
const changeable = (call: BrandCall) =>
  asked(call).is_default ? refuse(1, 'The default group stays as it is') : asked(call)
/**
 * Only these two fields are written, so an edit keeps the id and the default mark.
 */
const written = ({ input }: BrandCall) => ({
  name: input.text('name') || refuse(1, 'A group needs a name'),
  desc: input.text('desc'),
})
const relationsOf = ({ world, brand }: BrandCall) =>
  world.get(relations).filter((one) => one.brand === brand.id)

export default actions({
  'medium/group_list': brand<typeof listGroups>(own),
  'medium/add_group': brand(
    (call) => void own(call).push({ id: call.world.newId(), is_default: false, ...written(call) }),
  ),
  'medium/edit_group': brand((call) => void Object.assign(changeable(call), written(call))),
  'medium/del_group': brand((call) => {
    const group = changeable(call)
    own(call).splice(own(call).indexOf(group), 1)
    // Members of the deleted group move to the default one, or they would point to a group that is
    // gone.
    for (const one of relationsOf(call)) if (groupIdOf(one) === group.id) one.group = DEFAULT_GROUP
  }),
  'medium/update_user_group': brand((call) => {
    const { id } = asked(call, 'group_id')
    const [channels, people] = [
      call.input.list('site_ids').map(Number),
      call.input.list('user_ids').map(Number),
    ]
    // Either a channel or a person can be named; naming a person moves all their joined channels.
    const members = relationsOf(call).filter(
      (one) => one.status === 'adopt' && (channels.includes(one.channel) || people.includes(one.uid)),
    )
    if (!members.length) refuse(1, 'Only members are in a group')
    for (const member of members) member.group = id
  }),
})

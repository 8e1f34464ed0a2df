import type { PartnerGroup } from './groups.api'

export const nameWithId = ({ id, name }: PartnerGroup) => `${name}(${id})`

/** Groups of one name are told apart by their ids. */
export const distinctName = (group: PartnerGroup, all: PartnerGroup[]) =>
  all.some(({ id, name }) => id !== group.id && name === group.name) ? nameWithId(group) : group.name

import { expect, test } from 'vitest'
import { inviteesOf } from './invitees'

test.each([
  ['one partner, nothing picked', {}, [], undefined],
  ['one partner', {}, [5, 6], { mediumIds: '5,6' }],
  ['influencers', { uids: '1,2' }, [], { uids: '1,2' }],
  ['channels', { mediumIds: '8,9' }, [], { mediumIds: '8,9' }],
  ['channels, of which one is picked', { mediumIds: '8,9' }, [9], { mediumIds: '9' }],
  ['nobody', { uids: '', mediumIds: '' }, [], undefined],
])('opened for %s', (_, request, picked, sent) => expect(inviteesOf(request, picked)).toEqual(sent))

/*
 * Merges one patient with one conversation of harbour, once as seen from harbour and once from
 * forest, to show what a contact gains from its chat group and which values it gets without one.
 */
import {convertMessageGroup} from './convert-chat-group'
import {mergeContacts} from './merge-contacts'

test('a patient is found by the names of those assigned, and sorted last without a conversation', () => {
  const ann = {id: 'ann', firstName: 'Ann', lastName: 'Ek'}
  const chat = {groupId: '7', individualId: 'pat', organizationId: 'harbour', assignedReps: [ann]}
  const groups = [convertMessageGroup({...chat, numberOfUnreadMessages: 2})]
  // Each call makes a new record, so nothing cached for harbour can turn up in the result for
  // forest.
  const merge = (organizationId: string) =>
    mergeContacts([{id: 'pat', firstName: 'Pat', lastName: 'Alm'}], groups, {
      representativeId: ann.id,
      organizationId,
    })[0]

  // Two spaces may stand between the names, one from the template and one from nameOf, hence the "
  // +" in the pattern.
  expect(merge('harbour')).toMatchObject({
    chatGroupId: '7',
    numberOfUnreadMessages: 2,
    assignedToCurrentRep: true,
    searchableLowerCase: expect.stringMatching(/^pat alm +ann ek$/),
  })
  expect(merge('forest')).toMatchObject({
    latestMessageTime: '2000-01-01T00:00:00.000Z',
    assignedToCurrentRep: false,
  })
})

/*
 * Checks that records with gaps become complete contacts, and that the support team's name follows
 * the translation when there is one.
 */
import {convertIndividual, convertRepresentative} from './convert-contact'

/**
 * The first name ends in a space that isn't trimmed, hence the two spaces in the searchable text
 * expected below.
 */
const inSwedish = (key: string) =>
  ({SUPPORT_USER_FIRST_NAME: 'Test ', SUPPORT_USER_LAST_NAME: 'patienten'})[key] ?? key

test('a patient comes with the text that searches look through', () => {
  const record = {
    id: 'i1',
    firstName: 'Elsa',
    lastName: 'Åberg',
    nin: '19800101-1234',
    phoneNumber: '+46701740635',
    tags: ['Knee', 'VIP'],
    invited: true,
    lastInviteSentAt: '2030-05-01T10:30:00Z',
  }
  // The strict comparison also fails on a key that is present but undefined, so further down a
  // patient never invited must lack lastInviteSentAt altogether.
  expect(convertIndividual(record)).toStrictEqual({
    ...record,
    type: 'individual',
    email: '',
    signedIn: false,
    lastInviteSentAt: new Date('2030-05-01T10:30:00Z'),
    searchableLowerCase: 'elsa åberg 19800101-1234 +46701740635 knee vip',
    zuvoTeam: false,
  })
})

test('what the server leaves out is empty, and a patient never invited has no date of it', () => {
  // Five empty parts joined by spaces leave the four spaces in searchableLowerCase.
  expect(convertIndividual({individualUuid: 'i1'})).toStrictEqual({
    id: 'i1',
    type: 'individual',
    firstName: '',
    lastName: '',
    nin: '',
    phoneNumber: '',
    email: '',
    tags: [],
    signedIn: false,
    invited: false,
    searchableLowerCase: '    ',
    zuvoTeam: false,
  })
  expect(convertRepresentative()).toMatchObject({id: '', invitations: [], organizations: []})
})

test.each([
  ['in the language given', inSwedish, 'Test ', 'test  patienten   '],
  ['as the server names them without one', undefined, 'Zuvo', 'zuvo team   '],
])('the support team is shown %s', (_, translate, firstName, searchableLowerCase) => {
  const supportTeam = {id: 'z', firstName: 'Zuvo', lastName: 'Team', zuvoTeam: true}
  expect(convertIndividual(supportTeam, translate)).toMatchObject({firstName, searchableLowerCase})
})

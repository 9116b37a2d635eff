import {
  changeCurrentContact,
  contactsFailure,
  contactsLoading,
  contactsReducer,
  contactsRemove,
  contactsSuccess,
  currentContactReducer,
  fetchContactsReducer,
  fetchContactsSuccess,
  updateCurrentContact,
} from './contacts'
import type {Contact} from './records/contact'

const contact = (id: string, more?: Partial<Contact>): Contact => ({
  id,
  type: 'individual',
  firstName: 'Anna',
  lastName: 'Berg',
  phoneNumber: '',
  searchableLowerCase: 'anna berg',
  ...more,
})
const anna = contact('anna')
const bo = contact('bo')

test('a refresh leaves the loaded contacts in view, also when it fails', () => {
  const loaded = contactsReducer(undefined, contactsSuccess([anna]))
  expect(contactsReducer(loaded, contactsLoading())).toBe(loaded)
  expect(contactsReducer(loaded, contactsFailure('offline'))).toBe(loaded)
})

test("a removed patient is also gone from the server's list, from which the contacts are made again", () => {
  const records = fetchContactsReducer(undefined, fetchContactsSuccess([{id: 'anna'}, {id: 'bo'}]))
  expect(fetchContactsReducer(records, contactsRemove('anna'))).toEqual([{id: 'bo'}])
})

test.each([
  ['new chat data', [contactsSuccess([contact('anna', {resolved: true})])], {resolved: true}],
  ['a list without it', [contactsSuccess([bo])], null],
  ['its new tags', [updateCurrentContact({tags: ['knee']})], {tags: ['knee'], firstName: 'Anna'}],
  ["another contact's tags", [updateCurrentContact({id: 'bo', tags: ['knee']})], anna],
  [
    'tags after it was closed',
    [changeCurrentContact(null), updateCurrentContact({tags: []})],
    null,
  ],
])('the open contact meets %s', (_, actions, expected) => {
  const contactAfter = [changeCurrentContact(anna), ...actions].reduce(currentContactReducer, null)
  if (expected) expect(contactAfter).toMatchObject(expected)
  else expect(contactAfter).toBeNull()
})

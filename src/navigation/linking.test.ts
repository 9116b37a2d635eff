import {findFocusedRoute} from '@react-navigation/native'

import {linking} from './linking'
import * as routes from './route-names'

const open = (path: string) => {
  const state = linking.getStateFromPath?.(path, linking.config as never)
  return state && findFocusedRoute(state)
}

test.each([
  ['/', routes.LOGIN, undefined],
  ['/pro/contacts', routes.REPRESENTATIVES_CONTACT_LIST, undefined],
  ['/patient/library', routes.LIBRARY_MASTER, undefined],
  ['/library/new', 'EditContent', undefined],
  ['/library/new/AddMedia?editMode=edit', 'EditContent', {editMode: 'edit'}],
  ['/library/abc123', routes.LIBRARY_ARTICLE_DETAIL, {articleItemId: 'abc123'}],
  ['/meetings/new', routes.REPRESENTATIVE_MEETINGS_NEW, undefined],
  ['/meetings/abcd-efgh-ijkl/call', routes.MEETING_CALL, {meetingId: 'abcd-efgh-ijkl'}],
  [
    '/contacts/add-patients?importContacts=1',
    routes.REPRESENTATIVES_ADD_PATIENTS,
    {importContacts: true},
  ],
  [
    '/contacts/add-patients?importContacts=yes',
    routes.REPRESENTATIVES_ADD_PATIENTS,
    {importContacts: false},
  ],
  ['/representative/case-notes/new', routes.REPRESENTATIVES_CASE_NOTES_NEW, undefined],
  ['/abcd-efgh-ijkl', routes.FALLBACK_LINKING_REDIRECTER, undefined],
])('the address %s opens its screen', (path, name, params) => {
  expect(open(path)).toMatchObject(params ? {name, params} : {name})
})

test('a foreign link can not begin a login for a number of its choice', () => {
  expect(open('/?phone=%2B46701740611&leftMeeting=abcd-efgh-ijkl&source=mail')?.params).toEqual({
    source: 'mail',
  })
})

test.each([
  [
    'the start screen, without the number',
    {name: routes.LOGIN, params: {phone: '+46701740611'}},
    '/',
  ],
  ['a screen without an address', {name: routes.LOGIN_ENTER_PASSCODE}, '/login/enter-passcode'],
  [
    'a screen with one',
    {name: routes.REPRESENTATIVES_TASK_EDIT, params: {taskId: '42'}},
    '/tasks/edit/42',
  ],
  [
    "an invitation, without its page's address",
    {
      name: routes.REPRESENTATIVES_INVITE_CONTACT_PREVIEW,
      params: {variant: 'chat', url: 'https://clinic.example/a1'},
    },
    '/contacts/invite/preview?variant=chat',
  ],
])('the address bar shows %s', (_, route, path) => {
  expect(linking.getPathFromState?.({routes: [route]}, linking.config as never)).toBe(path)
})

test('a link that starts the app opens its call, and logs no error', () => {
  const error = vi.spyOn(console, 'error').mockReturnValue()
  expect(linking.filter?.('https://meet.zuvo.example/abcd-efgh-ijkl')).toBe(true)
  expect(error).not.toHaveBeenCalled()
})

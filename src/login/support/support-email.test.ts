/*
 * Checks the support emails by catching the address that would open in a new window and reading it
 * back as a recipient, a subject and lines. One test hands over the person's data directly, the
 * other relies on what the device has stored after a logout.
 */
import {savePhoneNumber} from '@/backend/session/session'
import {getOwnLoginId} from '@/backend/session/stored-logins'
import {forgetEverybody, heard, makeScenario, signIn, store} from '@/backend/test-backend'
import {getTranslate} from '@/core/translate'
import {softLogout} from '@/state/login-state'
import {
  sendSupportEmailWithIndividualData,
  sendSupportEmailWithPersistedData,
} from './support-email'

beforeEach(async () => {
  // Keeps a real window from opening and records the address for readEmail.
  vi.spyOn(window, 'open').mockReturnValue(null)
  await forgetEverybody()
})

const readEmail = () => {
  // In a mailto address the recipient is the pathname. The search parameters come back decoded, so
  // an ampersand in the first name shows whether it was escaped.
  const {pathname, searchParams} = new URL(String(vi.mocked(window.open).mock.lastCall?.[0]))
  return {
    to: pathname,
    subject: searchParams.get('subject'),
    lines: searchParams.get('body')?.split('\n'),
  }
}

test('the support team learns who writes', async () => {
  const elsa = {firstName: 'Elsa & Co', nin: '19121212-1212'}
  await sendSupportEmailWithIndividualData(getTranslate(), elsa)
  const {to, subject, lines} = readEmail()
  expect([to, subject]).toEqual(['support@zuvo.example', 'Support - Web'])
  expect(lines).toEqual(
    expect.arrayContaining([
      'Role: User',
      'First Name: Elsa & Co',
      'Personal number(Sweden): 19121212-1212',
    ]),
  )
})

test("whoever can't log in is named as the device remembers them, and no login changes", async () => {
  const {Elsa, Clinic} = await makeScenario({Clinic: {}}, {Elsa: {worksIn: ['Clinic']}})
  await signIn(Elsa, Clinic)
  // Listening starts before the logout, or the event could pass unheard.
  const closed = heard('SESSION_CLOSED')
  store.dispatch(softLogout())
  await closed
  // A different number is saved, so the email must follow the number it is given.
  await savePhoneNumber('+46701740699')
  const current = getOwnLoginId()

  await sendSupportEmailWithPersistedData(getTranslate(), Elsa.phoneNumber)
  expect(readEmail().lines).toEqual(
    expect.arrayContaining([
      'Role: Staff',
      'First Name: Elsa',
      `Phone number: ${Elsa.phoneNumber}`,
    ]),
  )
  expect(getOwnLoginId()).toBe(current)
})

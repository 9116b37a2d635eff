/*
 * Reads the support mail back from the link that would have been opened, and checks what it tells
 * of the writer. One test passes the person's data in; the other relies on what an earlier login
 * left on the device.
 */
import {savePhoneNumber} from '@/backend/session/session'
import {closeSessionAndResetRole} from '@/backend/session/session-closer'
import {getOwnLoginId} from '@/backend/session/stored-logins'
import {forgetEverybody, makeScenario, signIn} from '@/backend/test-backend'
import {getTranslate} from '@/core/translate'
import {
  sendSupportEmailWithIndividualData,
  sendSupportEmailWithPersistedData,
} from './support-email'

beforeEach(async () => {
  // Keeps a mail app from opening and records the link for `readEmail`.
  vi.spyOn(window, 'open').mockReturnValue(null)
  await forgetEverybody()
})

const readEmail = () => {
  // The address is the path of a `mailto:` link, and `searchParams` undoes the escaping. If
  // nothing was opened, `new URL('undefined')` throws and the test fails.
  const {pathname, searchParams} = new URL(String(vi.mocked(window.open).mock.lastCall?.[0]))
  return {
    to: pathname,
    subject: searchParams.get('subject'),
    lines: searchParams.get('body')?.split('\n'),
  }
}

test('the support team learns who writes', async () => {
  // An unescaped & would end the body at "Elsa ".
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
  // With her session closed and another number saved, Elsa can only be found by the number passed
  // in below.
  await closeSessionAndResetRole()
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

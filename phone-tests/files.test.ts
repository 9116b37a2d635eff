/*
 * Follows a patient's PDF from their phone to the clinic's, and waits for the patient's phone to
 * have no files left, once after the upload and once after a logout.
 */
import {makeScenario, signIn} from './steps'

test.each(['android', 'ios'] as const)(
  'a file that is sent from %s arrives under its name, and a logout leaves none behind',
  async os => {
    const {Amira: amira, Elsa: elsa} = await makeScenario(
      {Harbour: {}},
      {Amira: {worksIn: ['Harbour']}, Elsa: {patientOf: ['Harbour']}},
      {conversations: [{workspace: 'Harbour', patient: 'Elsa', messages: 1}]},
    )
    const phone = await signIn(os, elsa)
    await phone.press('Share')
    await phone.press('Share PDF file')

    const clinic = await signIn(os, amira)
    await clinic.press(/^Patients/)
    await clinic.press(/^Elsa/)
    await clinic.see('Blodprov Åsa.pdf')
    await vi.waitFor(() => expect(phone.files.size).toBe(0))

    // No upload will clear this address, so an empty set can only come from the logout.
    phone.files.add('file:///cache/ImagePicker/unsent.jpg')
    await phone.press('More')
    await phone.press('Logout')
    await phone.see('Log In')
    await vi.waitFor(() => expect(phone.files.size).toBe(0))
  },
)

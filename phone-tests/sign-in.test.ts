/*
 * Signs a patient in and then starts further phones with what the first one left, to see who stays
 * signed in, who must log in again and who is asked for the PIN.
 */
import {startPhone} from './device/start-phone'
import {control, makeScenario, signIn} from './steps'

test.each(['android', 'ios'] as const)(
  'a patient signs in on %s with the PIN, and finds the bar of tabs',
  async os => {
    const {Elsa: elsa} = await makeScenario({Harbour: {}}, {Elsa: {patientOf: ['Harbour']}})
    const phone = await signIn(os, elsa)
    await phone.see('Harbour')
    // Without a height of its own it would lie over the screen and beneath the phone's own bar.
    const bar = expect.objectContaining({elevation: 8, height: expect.any(Number)})
    expect(phone.drawn('RCTView')).toContainEqual(bar)
  },
)

test('an iPhone signs nobody out at an update, and everybody when the app is deleted', async () => {
  const {Elsa: elsa} = await makeScenario({Harbour: {}}, {Elsa: {patientOf: ['Harbour']}})
  // Both kinds of phones had stored alike.
  for (const os of ['android', 'ios'] as const) {
    // The first sign-in is on either system, but the phones that follow are iPhones, so each must
    // cope with both ways of storing.
    const phone = await signIn(os, elsa)
    await phone.see('Harbour')
    const {storage, secrets} = phone
    await startPhone('ios', {storage, secrets}).see('Harbour')

    // Secrets without storage are what a deleted app leaves on an iPhone, whose keychain outlasts
    // it. The app must ask for the number again in spite of them.
    const anew = startPhone('ios', {secrets})
    await anew.press('Log In')
    await anew.type(elsa.phoneNumber, 'Phone number')
    await anew.press('Next')
    await anew.see('Enter 6-digit code')
  }
})

test.each(['android', 'ios'] as const)(
  'whoever opens the app on %s after a month types the PIN, and no link takes them from there',
  async os => {
    const {Elsa: elsa} = await makeScenario({Harbour: {}}, {Elsa: {patientOf: ['Harbour']}})
    const {see, storage, secrets} = await signIn(os, elsa)
    await see('Harbour')
    const body = {errorCode: 'INVALID_PASSCODE_REFRESH_TOKEN'}
    const path = 'tokens/refreshed$'
    // Limited to one refusal, so that the refresh after the PIN can succeed.
    await control('faults', {path, body, status: 401, person: elsa.id, times: 1})

    const phone = startPhone(os, {storage, secrets})
    await phone.see(/Welcome back Elsa/)
    phone.openLink('https://app.zuvo.example/')
    // Gives the link time to lead away from the PIN; typing at once could hide that.
    await new Promise(done => setTimeout(done, 1_000))
    await phone.type(elsa.pin, 'Digit 1 of 6')
    await phone.see('Harbour')
  },
)

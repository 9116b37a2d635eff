import {makeScenario, signIn} from './steps'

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

import {makeScenario, signIn} from './steps'

test.each([
  ['android', 49],
  // The phone's own bar lies beneath the names.
  ['ios', 49 + 48],
] as const)('a patient signs in on %s with the PIN, and finds the tabs', async (os, height) => {
  const {Elsa: elsa} = await makeScenario({Harbour: {}}, {Elsa: {patientOf: ['Harbour']}})
  const phone = await signIn(os, elsa)
  await phone.see('Harbour')
  expect(phone.drawn('RCTView')).toContainEqual(expect.objectContaining({height, elevation: 8}))
})

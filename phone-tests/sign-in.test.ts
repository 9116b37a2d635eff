import {makeScenario, signIn} from './steps'

test.each(['android', 'ios'] as const)('a patient signs in on %s with the PIN', async os => {
  const {Elsa: elsa} = await makeScenario({Harbour: {}}, {Elsa: {patientOf: ['Harbour']}})
  const phone = await signIn(os, elsa)
  await phone.see('Harbour')
})

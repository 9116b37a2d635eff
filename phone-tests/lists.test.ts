/*
 * Picks patients for a broadcast and reads the count of those chosen, to tell a touch that must
 * not count from one that must.
 */
import {makeScenario, signIn} from './steps'

test.each(['android', 'ios'] as const)(
  'on %s, a finger that lands as the list comes back chooses nobody, however long it stays',
  async os => {
    const {Amira} = await makeScenario(
      {Harbour: {}},
      {
        Amira: {worksIn: ['Harbour']},
        Elsa: {patientOf: ['Harbour']},
        Karim: {patientOf: ['Harbour']},
      },
    )
    const phone = await signIn(os, Amira)
    await phone.press(/^Patients/)
    await phone.press('Add')
    await phone.press('Broadcast message')
    await phone.type('elsa', 'Name, number or tag...')
    await phone.see(/^1 of 2 patients/)
    await phone.press(/^Elsa/)
    await phone.hold(/^Karim/, 1_200)
    await phone.see('1')
    // A short touch on the same row does choose, so the count goes from 1 to 2.
    await phone.hold(/^Karim/, 100)
    await phone.see('2')
  },
)

/*
 * Lets a patient and a professional write to each other through one backend, each system playing
 * each part once. The two phones run side by side from the sign-in on. Each step on one phone
 * waits for what the other has sent, so the order of the steps is that of the conversation.
 */
import {makeScenario, signIn} from './steps'

test.each([
  ['android', 'ios'],
  ['ios', 'android'],
] as const)(
  'a patient on %s and a professional on %s exchange a message, a picture and a form',
  async (patientsPhone, professionalsPhone) => {
    const {Elsa: elsa, Amira: amira} = await makeScenario(
      {Harbour: {}},
      {Elsa: {patientOf: ['Harbour']}, Amira: {worksIn: ['Harbour']}},
      {
        conversations: [{workspace: 'Harbour', patient: 'Elsa', messages: 1}],
        forms: [{workspace: 'Harbour', title: 'Knee check-up', questions: ['Which knee?']}],
      },
    )
    const [patient, professional] = await Promise.all([
      signIn(patientsPhone, elsa),
      signIn(professionalsPhone, amira),
    ])
    await patient.type('It hurts again', 'Type in your message...')
    await patient.press('Send')
    await patient.press('Share')
    await patient.press('Share photo or video')

    await professional.press(/^Patients/)
    await professional.press(/^Elsa/)
    await professional.see('It hurts again')
    // The picked file is called `walk.jpeg`, but the conversation shows this name.
    await professional.see('image.jpeg')
    await professional.press('Share')
    await professional.press('Share form')
    await professional.press('Knee check-up')

    await patient.press('See form')
    await patient.type('The left one', 'Add your answer...')
    await patient.press('Send')
    // The form has a single question, so one answer leads to its end.
    await patient.see('Epilogue')
  },
)

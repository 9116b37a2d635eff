/*
 * Registers the clinics' form templates and then fills in forms for two patients. The records that
 * addFormTemplate returns are kept in list order, so that an answered entry can point to its
 * template by position. addIndividualForm makes the patient's form from that record, and the
 * answers are written into the form it returns. The ids come from list positions too.
 */
import {addFormTemplate, addIndividualForm} from '../forms'
import type {World} from '../records'
import {HARBOUR, TILLEULS} from './clinics'
import {formTemplateId, individualFormId, individualId} from './ids'
import {characters} from './people'

/**
 * The order fixes the ids and the positions that the answered forms refer to, so a new template
 * belongs at the end. skipToQuestion counts from 1: in the first form “none” leads to question 4,
 * about medicines, past “Who takes care of it today?”. In the back pain form 'жодн' is a part of
 * Olena's answer “У жодну”.
 */
const templates = [
  {
    clinic: HARBOUR,
    formTitle: 'Before your first visit',
    introduction:
      'Welcome! These questions take about five minutes. Answer in your own words; you can change everything later.',
    epilogue: 'Thank you! We read your answers before we meet.',
    questions: [
      {question: 'What would you like help with?'},
      {
        question: 'Do you have a long-term illness? Write “none” if you have none.',
        skipOnAnswer: ['none'],
        skipToQuestion: 4,
      },
      {question: 'Who takes care of it today?'},
      {question: 'Which medicines do you take, and how much of each?'},
      {question: 'Are you allergic to anything?'},
      {question: 'Do you smoke, or have you smoked?'},
      {question: 'Do you need an interpreter? Which language?'},
      {question: 'Is there anything else that we should know?'},
    ],
  },
  {
    clinic: HARBOUR,
    formTitle: 'Diabetes check-up',
    introduction: 'A few questions before your check-up. Have your meter at hand.',
    epilogue: 'Thank you! We go through your values together at the check-up.',
    questions: [
      {question: 'What is your blood sugar before breakfast, as a rule?'},
      {question: 'And two hours after dinner?'},
      {
        question: 'Has it been so low that you felt unwell: never, once, or more often?',
        skipOnAnswer: ['never'],
        skipToQuestion: 5,
      },
      {question: 'When was that, and what did you do?'},
      {question: 'Have you forgotten your medicine? How often in a week?'},
      {question: 'How do your feet feel? Any sores, or places without feeling?'},
      {question: 'What would you like to talk about?'},
    ],
  },
  {
    clinic: HARBOUR,
    formTitle: 'Back pain',
    introduction: 'Your answers help us to choose the right exercises.',
    epilogue: 'Thank you! You get your exercises here in the conversation.',
    questions: [
      {question: 'Where does it hurt?'},
      {question: 'Since when?'},
      {question: 'How strong is the pain, from 0 to 10?'},
      {
        question: 'Does it go down into a leg: left, right, both or neither?',
        skipOnAnswer: ['neither', 'жодн'],
        skipToQuestion: 6,
      },
      {question: 'How far down?'},
      {question: 'What makes it better?'},
    ],
  },
  {
    clinic: HARBOUR,
    formTitle: 'Vaccination: are you well today?',
    introduction: 'Please answer on the day of your vaccination.',
    epilogue: 'Thank you, see you soon!',
    questions: [
      {question: 'Do you have a fever, or do you feel ill?'},
      {question: 'Have you ever reacted badly to a vaccine?'},
      {question: 'Are you pregnant, or could you be?'},
    ],
  },
  {
    clinic: HARBOUR,
    formTitle: 'Sleep and rest',
    introduction: 'Think of the last two weeks.',
    epilogue: 'Thank you! Small changes often help. We write to you within three days.',
    questions: [
      {question: 'When do you go to bed, and when do you get up?'},
      {question: 'How long does it take until you sleep?'},
      {question: 'How often do you wake up in the night?'},
      {question: 'How do you feel in the morning?'},
    ],
  },
  {
    clinic: TILLEULS,
    formTitle: 'Avant la première consultation',
    introduction: 'Quelques questions pour préparer notre rencontre.',
    epilogue: 'Merci ! À très bientôt au cabinet.',
    questions: [
      {question: 'Quel est le motif de votre visite ?'},
      {question: 'Prenez-vous des médicaments ?'},
      {question: 'Avez-vous des allergies ?'},
    ],
  },
]

/** What patients have answered so far. Their conversations link to it. */
const answered = [
  {patient: characters.sofia, template: 1, answers: ['Between 7.9 and 8.4', 'About 9']},
  {
    patient: characters.olena,
    template: 2,
    answers: [
      'Внизу спини, більше зліва.',
      'Близько трьох тижнів.',
      '6, а ввечері 7',
      'У жодну',
      '',
      'Тепло і короткі прогулянки.',
    ],
  },
]

export const addForms = (world: World) => {
  // clinic is taken out of the spread because it is passed on as organizationId. Ids count from 1,
  // so position 1 here, the diabetes check-up, has formTemplateId(2).
  const made = templates.map(({clinic, ...template}, index) =>
    addFormTemplate(world, {
      ...template,
      formTemplateId: formTemplateId(index + 1),
      organizationId: clinic,
    }),
  )
  for (const [index, {patient, template, answers}] of answered.entries()) {
    // Counts from 0, unlike the ids: template 2 is the third entry, 'Back pain'.
    const source = made[template]
    // A position outside the list gives undefined, and that entry is passed over without an error.
    if (!source) continue
    // Sofia's form gets individualFormId(1) and Olena's individualFormId(2), the numbers written
    // in their conversations. A new order here has to be followed there.
    const form = addIndividualForm(world, source, {
      id: individualFormId(index + 1),
      individualId: individualId(patient.number),
    })
    for (const [number, answer] of answers.entries()) {
      const question = form.form[number]
      // Answers meet questions by position, whatever skipOnAnswer says. Sofia has two answers for
      // seven questions, so the last five stay as addIndividualForm made them. An empty answer
      // changes nothing either, and one beyond the last question is dropped.
      if (question && answer) question.answer = answer
    }
  }
}

/*
 * Puts tasks, case notes and requesters' questionnaires into an existing world. The three lists
 * are walked in turn; an entry gets its id from its position and its creation time from an age
 * counted back from now. Nothing is looked up in the world, so the links to clinics and people
 * rest on the shared id functions and the numbers in characters.
 */
import {DAY, HOUR} from '../clock'
import type {World} from '../records'
import {HARBOUR, TILLEULS} from './clinics'
import {individualId, otherId, personId, representativeId, requesterId} from './ids'
import {characters} from './people'

const {maja, noor, sofia} = characters

/**
 * Description, age in milliseconds, and whether it is done.
 */
const tasks: [string, number, boolean][] = [
  ['Call the laboratory about Sofia’s samples', 3 * HOUR, false],
  ['Order new blood pressure cuffs', DAY, false],
  ['Write a post about sleep', 3 * DAY, true],
]

const notes = [
  {author: maja, age: 20 * DAY, content: 'Started on a food diary. Next talk in three weeks.'},
  {author: noor, age: 2 * DAY, content: 'Prefers to be called in the afternoon.'},
]

const questions = ['What would you like help with?', 'Since when?', 'Do you take any medicine?']
const requesters = [
  {
    clinic: HARBOUR,
    firstName: 'Zoë',
    lastName: 'Janssens',
    phoneNumber: '+46701740641',
    answers: ['A rash on my arm', 'Two weeks', 'No'],
  },
  {
    clinic: HARBOUR,
    firstName: 'Emil',
    lastName: 'Kuusk',
    phoneNumber: '+46701740642',
    answers: ['Trouble sleeping', 'The whole autumn', 'Vitamin D'],
  },
  {
    clinic: TILLEULS,
    firstName: 'Inès',
    lastName: 'Benali',
    phoneNumber: '+33600000043',
    answers: ['Un bilan', 'Cette année', ''],
  },
]

/** What professionals note for themselves, and the people who ask to become patients. */
export const addCare = (world: World, now: Date) => {
  const ago = (ms: number) => new Date(now.getTime() - ms)

  for (const [index, [description, age, complete]] of tasks.entries()) {
    // Task ids run from 200 and note ids from 300, so a hundred tasks fit before they meet. A
    // finished task was completed halfway between its creation and now: 3 days old, done 1.5 days
    // ago.
    world.tasks.push({
      uuid: otherId(200 + index),
      organizationId: HARBOUR,
      personId: personId(maja.number),
      description,
      complete,
      creationDateTime: ago(age),
      completionDateTime: complete ? ago(age / 2) : undefined,
    })
  }
  for (const [index, {author, age, content}] of notes.entries()) {
    world.caseNotes.push({
      id: otherId(300 + index),
      organizationId: HARBOUR,
      individualId: individualId(sofia.number),
      authorId: representativeId(author.number),
      content,
      createdAt: ago(age),
    })
  }
  for (const [index, {clinic, answers, ...person}] of requesters.entries()) {
    // Answers pair with questions by position, and a missing one becomes an empty text. The
    // requests are 5, 10 and 15 hours old.
    world.requesters.push({
      ...person,
      id: requesterId(index + 1),
      organizationId: clinic,
      createdAt: ago((index + 1) * 5 * HOUR),
      introduction: 'Hello! A few questions before we meet.',
      epilogue: 'Thank you! We will answer soon.',
      answers: questions.map((question, number) => ({question, answer: answers[number] ?? ''})),
    })
  }
}

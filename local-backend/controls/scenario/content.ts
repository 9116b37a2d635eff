import {randomUUID} from 'node:crypto'
import {addFormTemplate} from '../../forms'
import {type Accepted, flag, listOf, object, oneOf, text} from '../../shape'
import {numberFields} from '../../templates'
import type {Scene} from './scene'

// What a workspace has ready for its patients.

/** Of several, the newest comes first. */
export const post = object(
  {workspace: text, title: text},
  {listSummary: text, body: text, isInternal: flag},
)

export const createPost = (
  {world, clock, findWorkspace}: Scene,
  {workspace, title, listSummary, body = 'A post.', isInternal = false}: Accepted<typeof post>,
) => {
  const id = randomUUID()
  world.articles.push({
    id,
    organizationId: findWorkspace(workspace).id,
    title,
    listSummary,
    body,
    isInternal,
    author: 'Elsa Nyström',
    mainImage: '/files/photo-walk.jpg',
    tags: [],
    attachments: [],
    createdAt: clock.now(),
    updatedAt: clock.now(),
  })
  return {id}
}

/** A questionnaire to share; the professional's sheet lists them by title. */
export const form = object({workspace: text, title: text}, {questions: listOf(text)})

export const createForm = (
  {world, findWorkspace}: Scene,
  {workspace, title, questions = ['How are you?', 'Since when?']}: Accepted<typeof form>,
) => {
  const id = randomUUID()
  addFormTemplate(world, {
    formTemplateId: id,
    organizationId: findWorkspace(workspace).id,
    formTitle: title,
    introduction: 'A few questions before we meet.',
    epilogue: 'Thank you! We read your answers before we meet.',
    questions: questions.map(question => ({question})),
  })
  return {id}
}

/** A text to fill in, with one field of each kind that people meet most. */
export const messageTemplate = object({workspace: text, title: text})

export const createMessageTemplate = (
  {world, findWorkspace}: Scene,
  {workspace, title}: Accepted<typeof messageTemplate>,
) => {
  const id = randomUUID()
  world.messageTemplates.push({
    messageTemplateId: id,
    organizationId: findWorkspace(workspace).id,
    title,
    type: 'appointment',
    body: 'Please come ten minutes early.',
    fields: numberFields([
      {name: 'Date and time', dataType: 'dateTime'},
      {name: 'Location', dataType: 'location', options: ['Room 1', 'Room 2']},
      {name: 'Reason', dataType: 'text'},
      {name: 'Bring along', dataType: 'text', optional: true},
    ]),
  })
  return {id}
}

/** Its days count from the start or, with a custom date, from a day that the professional names. */
export const carePlan = object(
  {workspace: text, title: text},
  {templateType: oneOf('CUSTOM_DATE', 'DAYS_INTO_PLAN')},
)

export const createCarePlan = (
  {world, findWorkspace}: Scene,
  {workspace, title, templateType = 'DAYS_INTO_PLAN'}: Accepted<typeof carePlan>,
) => {
  const id = randomUUID()
  world.schedulingTemplates.push({
    id,
    organizationId: findWorkspace(workspace).id,
    title,
    templateType,
    prologue: 'Four weeks of exercises.',
    offsetAllowed: templateType === 'DAYS_INTO_PLAN',
    maxOffset: 28,
    maxNegativeOffset: 0,
    customDateLabel: 'Start',
    steps: [{day: 1, text: 'Welcome to the plan.'}],
  })
  return {id}
}

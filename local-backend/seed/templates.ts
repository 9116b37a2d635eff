/*
 * Fills the given world, in place, with the message templates of two clinics and with two
 * filled-in ones that have already gone to patients. The templates are fixed, while the sent ones
 * are built from the passed time, so their dates keep a set distance from it. Each sent one is
 * stored twice: as a shared copy with all its fields, and as a message in the patient's
 * conversation, which toMessage derives from that copy and which refers back to it by id.
 */
import {DAY, HOUR} from '../clock'
import type {MessageTemplate, TemplateField, World} from '../records'
import {numberFields, toMessage} from '../templates'
import {findChatGroup} from '../world'
import {HARBOUR, TILLEULS} from './clinics'
import {individualId, messageId, otherId, representativeId} from './ids'
import {characters} from './people'

const {maja, anders, sofia, joao} = characters

/**
 * Order matters here: the blood test takes slice(0, 2), which leaves out 'By video'. A new place
 * put in front would push the laboratory out of that choice.
 */
const rooms = ['Harbour Street 4, second floor', 'Harbour Street 4, laboratory', 'By video']

/**
 * The place in this list decides the id, because addTemplates counts up from 600 across both
 * clinics: the first gets otherId(600), the French one otherId(604). Inserting one in the middle
 * shifts the ids of those behind it.
 */
const templates = [
  {
    clinic: HARBOUR,
    title: 'Your appointment with us',
    type: 'appointment',
    body: 'Please come ten minutes early, and bring a list of your medicines.\n\nCan’t you come? Write to us at least a day before.',
    fields: [
      {name: 'Date and time', dataType: 'dateTime'},
      {name: 'Location', dataType: 'location', options: rooms},
      {name: 'Reason', dataType: 'text'},
      {name: 'Bring along', dataType: 'text', optional: true},
    ],
  },
  {
    clinic: HARBOUR,
    title: 'Before your blood test',
    type: 'instruction',
    fields: [
      {name: 'Day of the test', dataType: 'date'},
      {name: 'Nothing to eat from', dataType: 'time'},
      {name: 'Location', dataType: 'location', options: rooms.slice(0, 2)},
      {
        name: 'Message',
        dataType: 'text',
        fieldName: 'markdownEnabledBody',
        value:
          'Drink water as usual, and take your medicines with it.\n\n* **No coffee or tea** before the test.\n* Wear a shirt whose sleeves you can roll up.\n* Bring something to eat for afterwards.',
      },
    ],
  },
  {
    clinic: HARBOUR,
    title: 'Referral to a specialist',
    type: 'referral',
    body: 'The hospital writes to you within two weeks. Tell us if you hear nothing.',
    fields: [
      {name: 'National ID number', dataType: 'documentId'},
      {
        name: 'Department',
        dataType: 'list',
        options: [
          {label: 'Orthopaedics', value: 'Orthopaedics, City Hospital'},
          {label: 'Eye clinic', value: 'Eye clinic, City Hospital'},
          {label: 'Heart clinic', value: 'Heart clinic, Harbour Hospital'},
        ],
      },
      {name: 'Question to the specialist', dataType: 'text'},
    ],
  },
  {
    clinic: HARBOUR,
    title: 'Blood test',
    type: 'result',
    fields: [
      {name: 'Taken', dataType: 'date'},
      {name: 'HbA1c', dataType: 'testResult'},
      {name: 'Sent by', dataType: 'sender'},
    ],
  },
  {
    clinic: TILLEULS,
    title: 'Votre rendez-vous',
    type: 'appointment',
    body: 'Merci d’apporter votre carte Vitale.',
    fields: [
      {name: 'Date et heure', dataType: 'dateTime'},
      {name: 'Motif', dataType: 'text'},
    ],
  },
]

/**
 * A filled-in template before it has ids. People are given by their number, from which
 * addTemplates derives the ids of the individual and the author.
 */
interface Shared extends Pick<MessageTemplate, 'title' | 'type' | 'body'> {
  author: {number: number}
  patient: {number: number}
  /**
   * Milliseconds between the sending and now, so 2 * DAY puts the message two days back.
   */
  age: number
  fields: Omit<TemplateField, 'id'>[]
}

/** What the clinic's systems have sent: nobody writes these by hand. */
const shared = (now: Date): Shared[] => {
  // Gives ISO text in UTC. The blood test cuts it to ten characters, which leaves the day alone;
  // the video meeting lies an hour further back than its message, so that the summary comes after
  // the meeting.
  const ago = (ms: number) => new Date(now.getTime() - ms).toISOString()
  return [
    {
      author: maja,
      patient: sofia,
      age: 2 * DAY,
      title: 'Your blood test',
      type: 'result',
      body: 'Somewhat better than in the autumn. We look at it together when you come.',
      fields: [
        {name: 'Taken', dataType: 'date', value: ago(5 * DAY).slice(0, 10)},
        {name: 'HbA1c', dataType: 'testResult', value: '52 mmol/mol'},
        {name: 'Sent by', dataType: 'sender', value: 'Maja Lindqvist'},
      ],
    },
    {
      author: anders,
      patient: joao,
      age: 6 * DAY,
      title: 'Summary of our video meeting',
      type: 'video_meeting_summary',
      body: 'Go on with the exercises, **twice a day**. We talk again in four weeks.',
      fields: [
        {name: 'Title', dataType: 'title', value: 'Plan for the left shoulder'},
        {name: 'Date', dataType: 'dateTime', value: ago(6 * DAY + HOUR)},
        {name: 'Duration', dataType: 'text', value: '1260'},
        {name: 'Participants', dataType: 'text', value: 'Anders Holm, João Pereira'},
      ],
    },
  ]
}

export const addTemplates = (world: World, now: Date) => {
  // The clinic and the unnumbered fields are taken out of the spread, as they are stored in
  // another form: the clinic as organizationId, the fields with ids from '1' upwards.
  for (const [index, {clinic, fields, ...template}] of templates.entries()) {
    world.messageTemplates.push({
      ...template,
      messageTemplateId: otherId(600 + index),
      organizationId: clinic,
      fields: numberFields(fields),
    })
  }
  // Numbers start at 700 here, which keeps these ids apart from those of the templates above, made
  // by the same otherId.
  for (const [index, {author, patient, age, fields, ...content}] of shared(now).entries()) {
    const copy = {
      ...content,
      id: otherId(700 + index),
      messageTemplateId: '',
      organizationId: HARBOUR,
      individualId: individualId(patient.number),
      fields: numberFields(fields),
    }
    world.sharedTemplatedMessages.push(copy)
    const {messages} = findChatGroup(world, HARBOUR, copy.individualId)
    // For the blood test, toMessage finds no dateTime field and falls back on the date 'Taken' for
    // the card; its location stays undefined.
    messages.push({
      id: messageId(700 + index),
      createdAt: new Date(now.getTime() - age),
      authorId: representativeId(author.number),
      ...toMessage(copy),
    })
    // The message is days old but was pushed to the end, so the conversation is put back in order
    // of time, oldest first.
    messages.sort((one, other) => Number(one.createdAt) - Number(other.createdAt))
  }
}

/*
 * Fills the chat groups that the world already has; it makes none itself, so clinics and people
 * must be added first. Each group gets a new id and is matched to a conversation by clinic and
 * patient. A match then supplies the assigned professionals, the messages, the resolved mark and
 * the read marks, with times counted back from now.
 */
import {DAY, HOUR, MINUTE} from '../clock'
import type {World} from '../records'
import {HARBOUR, TILLEULS} from './clinics'
import {chatGroupId, individualFormId, individualId, messageId, representativeId} from './ids'
import {characters} from './people'

const {
  maja,
  lucie,
  anders,
  noor,
  theo,
  sofia,
  karlErik,
  olena,
  gudrun,
  wilhelmina,
  joao,
  camille,
  support,
} = characters

/**
 * The number is enough, since both kinds of author id are made from it.
 */
interface Author {
  number: number
}
/** Who wrote, how long ago, and what. */
type Line = [Author, number, string]

interface Conversation {
  clinic: string
  /** Missing in the colleagues' own conversation. */
  patient?: Author
  /**
   * Left out, the group gets an empty list.
   */
  assigned?: Author[]
  /**
   * A display name, not an id.
   */
  resolvedBy?: string
  lines: Line[]
}

/**
 * Lines stand oldest first, because a later line overwrites its author's earlier read mark. The
 * form numbers in the links follow the order of the answered forms in forms.ts: 1 is Sofia's, 2 is
 * Olena's.
 */
const conversations: Conversation[] = [
  {
    clinic: HARBOUR,
    lines: [
      [noor, 2 * DAY, 'Good morning! The vaccines for next week have arrived.'],
      [anders, 2 * DAY - 10 * MINUTE, 'Great, I will tell the patients on the list.'],
      [maja, 5 * HOUR, 'Could somebody take my 15:00 today? My train is late.'],
      [noor, 4 * HOUR, 'I can. Have a safe trip!'],
    ],
  },
  {
    clinic: HARBOUR,
    patient: support,
    lines: [
      [
        support,
        9 * DAY,
        'Welcome to Zuvo! Write to us here whenever something isn’t clear. You can also try out in this conversation what your patients will see.',
      ],
    ],
  },
  {
    clinic: HARBOUR,
    patient: sofia,
    assigned: [maja],
    lines: [
      [sofia, 3 * DAY, 'Hello! My blood sugar has been high in the mornings this week.'],
      [
        maja,
        3 * DAY - HOUR,
        'Hi Sofia! Thank you for writing. Could you note the values before and after breakfast until Friday?',
      ],
      [sofia, DAY, 'I have done that: 8.1, 7.9 and 8.4 before breakfast.'],
      [
        maja,
        20 * HOUR,
        `_Maja Lindqvist has shared the "Diabetes check-up" form._\n[Form](/form/${individualFormId(1)})`,
      ],
      [sofia, 40 * MINUTE, 'Shall I bring the notes to our appointment today?'],
    ],
  },
  {
    clinic: HARBOUR,
    patient: wilhelmina,
    assigned: [maja, noor],
    lines: [
      [wilhelmina, 6 * HOUR, 'Is it possible to have the vaccination at home, like last year?'],
    ],
  },
  {
    clinic: HARBOUR,
    patient: olena,
    assigned: [anders],
    lines: [
      [olena, 2 * DAY, 'Добрий день! Чи можу я отримати вправи для спини?'],
      [anders, 2 * DAY - 2 * HOUR, 'Of course! Please answer these questions first.'],
      [
        anders,
        2 * DAY - 3 * HOUR,
        `_Anders Holm has shared the "Back pain" form._\n[Form](/form/${individualFormId(2)})`,
      ],
      [olena, 30 * HOUR, `_Форму «Back pain» заповнено._\n[Form](/form/${individualFormId(2)})`],
    ],
  },
  {
    clinic: HARBOUR,
    patient: gudrun,
    assigned: [maja],
    resolvedBy: 'Maja Lindqvist',
    lines: [
      [gudrun, 9 * DAY, 'The new tablets work well, thank you!'],
      [maja, 9 * DAY - 3 * HOUR, 'I am glad to hear that. See you in the spring!'],
    ],
  },
  {
    clinic: HARBOUR,
    patient: joao,
    assigned: [lucie],
    lines: [[joao, 30 * HOUR, 'I would like to renew my prescription.']],
  },
  {
    clinic: HARBOUR,
    patient: karlErik,
    lines: [[karlErik, 4 * DAY, 'Which shoes do you recommend for long walks?']],
  },
  {
    clinic: TILLEULS,
    lines: [[theo, DAY, 'Bonjour Lucie ! La salle 2 est libre toute la semaine.']],
  },
  {
    clinic: TILLEULS,
    patient: camille,
    assigned: [lucie],
    lines: [
      [camille, 8 * HOUR, 'Bonjour docteur, j’ai commencé le journal alimentaire.'],
      [lucie, 7 * HOUR, 'Bravo ! Nous le regarderons ensemble demain.'],
    ],
  },
]

export const addConversations = (world: World, now: Date) => {
  const ago = (ms: number) => new Date(now.getTime() - ms)
  // Counts on through all groups, so that message ids don't repeat from one conversation to the
  // next.
  let messages = 0

  for (const [index, group] of world.chatGroups.entries()) {
    // Set before the search, so a group without a conversation gets its id too.
    group.id = chatGroupId(index + 1)
    // Without a patient the left side is undefined, which equals the individualId of a group that
    // has none. The first match wins, so a second conversation for the same clinic and patient
    // would never be used.
    const conversation = conversations.find(
      ({clinic, patient}) =>
        clinic === group.organizationId &&
        (patient && individualId(patient.number)) === group.individualId,
    )
    if (!conversation) continue
    const {patient, assigned = [], resolvedBy, lines} = conversation
    group.assignedReps = assigned.map(({number}) => representativeId(number))
    // Patient and author are the same object from characters, so === tells the patient's lines
    // from the professionals'. Among colleagues patient is undefined, and everybody writes as a
    // representative.
    group.messages = lines.map(([author, age, text]) => {
      messages += 1
      return {
        id: messageId(messages),
        createdAt: ago(age),
        authorId:
          author === patient ? individualId(author.number) : representativeId(author.number),
        text,
      }
    })
    // This must lie after the last line: Gudrun's conversation ends 9 days less 3 hours ago.
    if (resolvedBy) group.resolved = {by: resolvedBy, at: ago(8 * DAY)}
    // Everybody has read what they answered to.
    for (const {authorId, createdAt} of group.messages) group.readAt.set(authorId, createdAt)
  }
}

import {createCaseNote, deleteCaseNote, getCaseNotesByUser} from '@/backend/care/case-notes'
import {
  createScheduledMessage,
  deleteScheduledMessage,
  getCarePlans,
  getScheduledMessages,
  getTemplates,
  startCarePlan,
  stopCarePlan,
} from '@/backend/care/scheduling'
import {createTask, deleteTask, getTasks} from '@/backend/care/tasks'
import {shareTemplateMessage} from '@/backend/care/templates/message-templates'
import {createArticle, getArticles, removeArticle} from '@/backend/library/article-requests'
import {createMeeting, deleteMeeting, getMyMeetings} from '@/backend/meetings/meetings'
import {getChatMessages} from '@/backend/messaging/chat-messages'
import {addFault, addScenario, makeScenario, signIn} from '@/backend/test-backend'
import {assertNonNull} from '@/core/assert'
import {VisibilityStatus} from '@/state/records/article'

const setUp = async () => {
  const {Clinic, Ida, Per} = await makeScenario(
    {Clinic: {}},
    {Ida: {worksIn: ['Clinic']}, Per: {patientOf: ['Clinic']}},
  )
  await addScenario({carePlans: [{workspace: Clinic.uuid, title: 'On your feet'}]})
  await signIn(Ida, Clinic)
  const organizationId = Clinic.uuid
  const {representativeId} = Ida
  const patient = {organizationId, individualId: Per.individualId}
  return {
    ida: Ida,
    organizationId,
    representativeId,
    patient,
    owner: {organizationId, representativeUuid: representativeId},
    host: {tokenSubject: representativeId, organizationUuid: organizationId},
  }
}
type People = Awaited<ReturnType<typeof setUp>>

interface Action {
  create: (people: People) => Promise<unknown>
  /** The ids of all that there is. */
  list: (people: People) => Promise<string[]>
  remove?: (people: People, id: string) => Promise<unknown>
}

const idsOf = <Item>(items: Item[], id: (item: Item) => string | undefined) =>
  items.map(item => assertNonNull(id(item)))

const appointment = {
  create: ({host, patient}: People) =>
    createMeeting({
      ...host,
      title: 'Knee',
      startDateTime: new Date('2099-01-01T10:00:00Z'),
      expectedDurationMinutes: 30,
      guests: [{individualUuid: patient.individualId}],
    }),
  list: async ({host}: People) => idsOf(await getMyMeetings(host), ({id}) => id),
  remove: ({host}: People, id: string) => deleteMeeting({...host, id}),
}

const actions: Record<string, Action> = {
  'a note': {
    create: ({patient}) => createCaseNote(patient, 'Left knee'),
    list: async ({patient}) =>
      idsOf(await getCaseNotesByUser(patient), ({caseNoteId}) => caseNoteId),
    remove: ({patient}, id) => deleteCaseNote(patient, id),
  },
  'a task': {
    create: ({owner}) => createTask({...owner, description: 'Call Per', complete: true}),
    list: async ({owner}) => idsOf(await getTasks(owner), ({uuid}) => uuid),
    remove: ({owner}, taskUuid) => deleteTask({...owner, taskUuid}),
  },
  'a scheduled message': {
    create: ({patient, representativeId}) =>
      createScheduledMessage({
        ...patient,
        representativeId,
        message: 'Take one tablet',
        scheduledTimestamp: '2099-01-01T08:00',
        readConfirmationRequired: false,
      }),
    list: async ({patient}) =>
      idsOf(await getScheduledMessages(patient), ({scheduleId}) => scheduleId),
    remove: (_, id) => deleteScheduledMessage(id),
  },
  'a care plan': {
    create: async ({patient}) => {
      const [template] = await getTemplates(patient.organizationId)
      await startCarePlan({...patient, templateId: assertNonNull(template).id})
    },
    list: async ({patient}) => idsOf(await getCarePlans(patient), ({id}) => id),
    remove: (_, id) => stopCarePlan(id),
  },
  'an appointment': appointment,
  'a call': {
    ...appointment,
    create: ({host, patient}) =>
      createMeeting({
        ...host,
        title: 'Call',
        expectedDurationMinutes: 45,
        guests: [{individualUuid: patient.individualId}],
      }),
  },
  'a template': {
    create: ({patient, representativeId}) =>
      shareTemplateMessage({
        ...patient,
        representativeId,
        template: {
          messageTemplateId: 't',
          title: 'Your appointment',
          type: 'appointment',
          fields: [{id: '1', name: 'Reason', dataType: 'text', value: 'Knee'}],
        },
      }),
    list: async ({patient}) => idsOf(await getChatMessages(patient), ({messageId}) => messageId),
  },
  'a post': {
    create: ({organizationId, representativeId}) =>
      createArticle(
        {organizationId, representativeId},
        {
          title: 'Stairs',
          body: 'Hold the rail.',
          file: new File(['content'], 'stairs.png', {type: 'image/png'}),
          tags: [],
          attachments: [],
          visibility: VisibilityStatus.Public,
        },
      ),
    list: async ({organizationId}) => idsOf(await getArticles({organizationId}), ({id}) => id),
    remove: ({organizationId}, articleId) => removeArticle({organizationId, articleId}),
  },
}

test.each(Object.entries(actions))(
  '%s whose answer is lost stands there once after the next try, and can be deleted in the same way',
  async (_, {create, list, remove}) => {
    const people = await setUp()
    // Not that of the report about the last call, which the app sends by the way.
    const loseAnswer = (method?: string) =>
      addFault({path: '^/(?!tracking)', method, person: people.ida.id, isLost: true, times: 1})

    await loseAnswer('POST')
    await expect(create(people)).rejects.toThrow()
    await create(people)
    const [id = '', ...others] = await list(people)
    expect(others).toEqual([])

    // Whoever has seen it arrive and wants another one gets it.
    await create(people)
    expect(await list(people)).toHaveLength(2)

    if (!remove) return
    await loseAnswer()
    await expect(remove(people, id)).rejects.toThrow()
    await remove(people, id)
    expect(await list(people)).toHaveLength(1)
  },
)

import {createCaseNote, getCaseNotesByUser} from '@/backend/care/case-notes'
import {createScheduledMessage, getScheduledMessages} from '@/backend/care/scheduling'
import {createTask, getTasks} from '@/backend/care/tasks'
import {fetchRepresentative} from '@/backend/contacts/representatives'
import {createArticle, getArticles} from '@/backend/library/article-requests'
import {addFault, makeScenario, signIn, store} from '@/backend/test-backend'
import {VisibilityStatus} from '@/state/records/article'
import type {Wish} from './create-once'

const setUp = async () => {
  const {Clinic, Ida, Per} = await makeScenario(
    {Clinic: {}},
    {Ida: {worksIn: ['Clinic']}, Per: {patientOf: ['Clinic'], pin: ''}},
  )
  await signIn(Ida, Clinic)
  const {representativeId} = Ida
  const organizationId = Clinic.uuid
  await fetchRepresentative(store.dispatch, {organizationId, representativeId})
  return {
    ida: Ida,
    patient: {organizationId, individualId: Per.individualId},
    owner: {organizationId, representativeUuid: representativeId},
  }
}
type People = Awaited<ReturnType<typeof setUp>>

interface Kind {
  create: (people: People, words: string, wish: Wish) => Promise<unknown>
  /** The words of all that there is. */
  list: (people: People) => Promise<(string | undefined)[]>
}

const kinds: Record<string, Kind> = {
  'a note': {
    create: ({patient}, words, wish) => createCaseNote(patient, words, wish),
    list: async ({patient}) => (await getCaseNotesByUser(patient)).map(({content}) => content),
  },
  'a task': {
    create: ({owner}, description, wish) => createTask({...owner, description}, wish),
    list: async ({owner}) => (await getTasks(owner)).map(({description}) => description),
  },
  'a scheduled message': {
    create: ({patient, owner}, message, wish) =>
      createScheduledMessage(
        {
          ...patient,
          representativeId: owner.representativeUuid,
          message,
          scheduledTimestamp: '2099-01-01T08:00',
          readConfirmationRequired: false,
        },
        wish,
      ),
    list: async ({patient}) => (await getScheduledMessages(patient)).map(({message}) => message),
  },
  'a post': {
    create: ({owner}, title, wish) =>
      createArticle(
        {organizationId: owner.organizationId, representativeId: owner.representativeUuid},
        {
          title,
          body: 'Hold the rail.',
          file: new File(['content'], 'stairs.png', {type: 'image/png'}),
          tags: [],
          attachments: [],
          visibility: VisibilityStatus.Public,
        },
        wish,
      ),
    list: async ({owner}) => (await getArticles(owner)).map(({title}) => title),
  },
}

/** The report about the call, which the app sends by the way, keeps its answer. */
const path = '^/(?!tracking)'

describe.each(Object.entries(kinds))('%s', (_, {create, list}) => {
  test('stands there once when only the answer is lost', async () => {
    const people = await setUp()
    await addFault({path, method: 'POST', person: people.ida.id, isLost: true, times: 1})
    await create(people, 'Left knee', {})
    expect(await list(people)).toEqual(['Left knee'])
  })

  test('stands there once when somebody presses again after a while without a network', async () => {
    const people = await setUp()
    await create(people, 'Left knee', {})
    const comeBack = await addFault({path, person: people.ida.id, isLost: true})
    const wish: Wish = {}
    await expect(create(people, 'Left knee', wish)).rejects.toThrow()
    await comeBack()
    await create(people, 'Left knee', wish)
    expect(await list(people)).toEqual(['Left knee', 'Left knee'])

    // What was corrected after a failure takes the place of the first try.
    await create(people, 'Right knee', wish)
    expect((await list(people)).sort()).toEqual(['Left knee', 'Right knee'])
  })
})

/*
 * Runs the trackers against the test backend and reads back the requests it received for tracking.
 * Each test first empties the backend, then sets up one clinic and signs in its representative.
 * The first test covers event names, added properties and what deep links leave out; the second
 * covers the outcomes reported for API calls.
 */
import {createOrganizationIndividual} from '@/backend/contacts/individuals'
import {inviteRepresentative} from '@/backend/contacts/invitations'
import {handleOrganizationRequestingPatient} from '@/backend/contacts/requesters'
import {forgetEverybody, getRequests, makeScenario, signIn} from '@/backend/test-backend'
import {
  trackApprovedMeetingGuest,
  trackArticleOpened,
  trackDeepLinking,
  trackRepresentativeOnboardingEvent,
  trackSharedWhatsappMeeting,
} from './trackers'

test('reports name the event as the analytics server does, with its properties', async () => {
  await forgetEverybody()
  const {ann, harbour} = await makeScenario({harbour: {}}, {ann: {worksIn: ['harbour']}})
  await signIn(ann, harbour)
  // The onboarding report takes its source from the page's own address, where "%20" has to arrive
  // as a space.
  history.replaceState(null, '', '/?utm_source=spring%20mail&utm_term=')

  // Awaited one by one, so that the reports arrive in the order of the list below.
  await trackApprovedMeetingGuest()
  await trackSharedWhatsappMeeting()
  // The forged id has to lose against that of the open workspace.
  await trackArticleOpened({ArticleTitle: 'Knees', WorkspaceId: 'forged'})
  await trackRepresentativeOnboardingEvent({OnboardingStep: 'DONE', WorkspaceName: 'Pier'})
  await trackDeepLinking('https://app.zuvo.example/pro/contacts?a=1&source=news%20letter=2')
  // Has neither path nor query and must send nothing: three links, but two DEEP_LINKING reports.
  await trackDeepLinking('https://app.zuvo.example/')
  await trackDeepLinking('https://meet.zuvo.example/abcd-efgh-ijkl/x9Y_2')
  history.replaceState(null, '', '/')

  const reports = (await getRequests(ann, 'tracking/track')).map(({body}) => body)
  const WorkspaceId = harbour.uuid
  // For arrays, toMatchObject also compares the length, so one report too many fails here.
  expect(reports).toMatchObject([
    {event: 'JOIN_REQUEST_APPROVED', userId: ann.representativeId, properties: {WorkspaceId}},
    {event: 'REPRESENTATIVE_SHARED_WHATSAPP_MEETING_MODAL'},
    {
      event: 'REPRESENTATIVE_ARTICLE_OPENED_SUCCESS',
      properties: {ArticleTitle: 'Knees', WorkspaceId},
    },
    {
      event: 'REPRESENTATIVE_ONBOARDING_STEP',
      properties: {OnboardingStep: 'DONE', WorkspaceName: 'Pier', signupSource: 'spring mail'},
    },
    {
      event: 'DEEP_LINKING',
      properties: {
        Source: 'news%20letter',
        Path: '/pro/contacts',
        Section: 'pro',
        Subsection: 'contacts',
      },
    },
    {event: 'DEEP_LINKING', properties: {Path: '/abcd-efgh-ijkl'}},
  ])
  // Additional properties pass toMatchObject, so what must be absent needs checks of its own.
  expect(reports[3]?.properties).not.toHaveProperty('signupAd')
  expect(JSON.stringify(reports)).not.toContain('x9Y_2')
})

test('the outcome of a call is reported', async () => {
  await forgetEverybody()
  const {ann, harbour} = await makeScenario({harbour: {}}, {ann: {worksIn: ['harbour']}})
  await signIn(ann, harbour)
  // Two of the calls are meant to be rejected, which Promise.all would turn into a failure of the
  // test.
  await Promise.allSettled([
    createOrganizationIndividual(harbour.uuid, {} as never, {}),
    inviteRepresentative({
      organizationId: harbour.uuid,
      phoneNumber: '+46700000001',
      inviterId: ann.representativeId,
    }),
    handleOrganizationRequestingPatient({
      organizationId: harbour.uuid,
      requesterId: 'nobody',
      accept: true,
    }),
  ])
  // Outcomes are sent from a timer after the calls have settled, hence the polling. The calls run
  // side by side, so the names are sorted before they are compared.
  await vi.waitFor(async () => {
    const reports = await getRequests(ann, 'tracking/track')
    expect(reports.map(({body}) => body?.event).sort()).toEqual([
      'ORG_REP_INVITED_MOBILE_SUCCESS',
      'PATIENT_ADDED_MOBILE_ERROR',
      'REQUESTER_CONFIRMATION_MOBILE_ERROR',
    ])
  })
})

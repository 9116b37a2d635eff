/*
 * Creates web pages that invite patients to a clinic's conversation or to an appointment, and
 * shows them. The creating routes share one path of work: check the sender and the patients named,
 * store a page under a random id, and return its link. Whoever follows the link gets the stored
 * text together with the clinic's current details. A separate route invites a patient of the
 * clinic directly, without making a page here.
 */
import {randomUUID} from 'node:crypto'
import type {FastifyReply} from 'fastify'
import {type Asking, representativeOf} from '../access'
import type {Backend} from '../backend'
import {found, Refusal} from '../errors'
import {type Addressed, originOf} from '../origin'
import {html, sendPage} from '../page'
import {hasCome, invitePatient} from '../patients'
import type {InvitationPage, Organization} from '../records'
import {
  type Accepted,
  type App,
  dateTime,
  ids,
  listOf,
  object,
  oneOf,
  phoneNumber,
  type Shape,
  text,
  wholeNumber,
} from '../shape'
import {formatStart, write} from '../wording'
import {findMembership, findOrganization, findPatient, fullName} from '../world'

const path = '/organizations/:organizationId/individuals'
const params = ids('organizationId')
const patientParams = ids('organizationId', 'individualId')

/**
 * The phone number is the one thing required of a guest, who need not be a patient yet. The
 * stricter shape below also demands the patient's id.
 */
const guest = object({phoneNumber}, {individualUuid: text, firstName: text, lastName: text})
const patient = object({phoneNumber, individualUuid: text})

/**
 * Builds the request body around the kind of guest a route admits, so the routes differ in their
 * checks but can share one handler.
 */
const toInvitation = (guest: Shape<{phoneNumber: string; individualUuid?: string}>) =>
  object(
    {inviteType: oneOf('REGULAR', 'APPOINTMENT'), inviteMessage: text},
    {
      phoneNumber: text,
      appointmentTitle: text,
      appointmentStartDateTime: dateTime,
      appointmentExpectedDurationMinutes: wholeNumber,
      guests: listOf(guest),
    },
  )
const invitation = toInvitation(guest)

/**
 * The body type comes from the looser guest shape, in which the id is optional, so makePage has to
 * cope with guests who have none. The individualId is optional because only one of the routes has
 * it in its path.
 */
interface InvitationRequest extends Addressed, Asking {
  params: {organizationId: string; individualId?: string}
  body: Accepted<typeof invitation>
}

/** Pages that invite patients to a conversation or to an appointment. */
export const invitationPages = (app: App, backend: Backend) => {
  const {world} = backend

  const makePage = (request: InvitationRequest) => {
    const {organizationId, individualId} = request.params
    const representative = representativeOf(backend, request, organizationId)
    const {inviteMessage, phoneNumber, guests = [], ...details} = request.body
    // Patients named in the path or among the guests are looked up before the page is stored, so
    // an id that is refused leaves no page behind. Guests known by phone number alone are skipped.
    for (const id of [individualId, ...guests.map(({individualUuid}) => individualUuid)]) {
      if (id) findPatient(world, organizationId, id)
    }

    const {appointmentTitle: title = '', appointmentStartDateTime: start} = details
    const id = randomUUID()
    // A single phoneNumber takes precedence over the guests. Without it, two guests give two
    // numbers, and no guests give an empty list. The appointment hangs on its start time: a title
    // sent without one is dropped.
    world.invitationPages.push({
      id,
      organizationId,
      inviter: fullName(representative),
      phoneNumbers: phoneNumber ? [phoneNumber] : guests.map(guest => guest.phoneNumber),
      inviteMessage,
      appointment: start ? {title, startDateTime: new Date(start)} : undefined,
    })
    return `${originOf(request)}/invitation/${id}`
  }

  // One patient, known to the workspace or by phone number alone.
  app.post(
    `${path}/:individualId/invitation-web-page`,
    {schema: {params: patientParams, body: invitation}},
    async request => ({patientInviteWebPageUrl: makePage(request)}),
  )
  app.post(
    `${path}/invitation-web-page-by-phone`,
    {schema: {params, body: invitation}},
    async request => ({patientInviteWebPageUrl: makePage(request)}),
  )

  // The guests of an appointment: patients alone, or also people known by phone number.
  const paths = {'invitation-web-page': patient, 'invitation-web-page-phones': guest}
  // Both endings do the same work and differ only in whether a guest must carry a patient id.
  for (const [ending, invited] of Object.entries(paths)) {
    app.post(
      `${path}/${ending}`,
      {schema: {params, body: toInvitation(invited)}},
      async request => ({multiPatientInviteWebPageUrl: makePage(request)}),
    )
  }

  app.post(
    `${path}/:individualId/send-patient-invitation`,
    {schema: {params: patientParams}},
    async request => {
      const {organizationId, individualId} = request.params
      const representative = representativeOf(backend, request, organizationId)
      const organization = found(findOrganization(world, organizationId))
      const patient = findPatient(world, organizationId, individualId)
      // Being a patient is not enough: the membership is needed both for the test below and for
      // the invitation.
      const membership = found(
        findMembership(world, organizationId, patient.id, 'ORGANIZATION_INDIVIDUAL'),
      )
      // Tested before anything is sent, so a patient who has already come gets a 409 for the
      // sender instead of another invitation.
      if (hasCome(patient, membership)) throw new Refusal(409, 'ALREADY_THERE')
      invitePatient(backend, request, organization, representative, {patient, membership})
      return {}
    },
  )

  app.get(
    '/invitation/:id',
    {config: {isPage: true}, schema: {params: ids('id'), querystring: object({}, {preview: text})}},
    async (request, reply) => {
      const page = found(world.invitationPages.find(({id}) => id === request.params.id))
      // The clinic is read when the page is opened, so a new name or logo also appears behind
      // links sent earlier. The inviter's name was fixed when the page was made.
      const organization = found(findOrganization(world, page.organizationId))
      // Only the exact text 'true' makes a preview; any other value shows the working page.
      return sendInvitationPage(reply, organization, page, request.query.preview === 'true')
    },
  )
}

/**
 * Uses the clinic's language, not the reader's, for the labels. The appointment block appears only
 * if the stored page has one.
 */
const sendInvitationPage = (
  reply: FastifyReply,
  organization: Organization,
  {inviter, inviteMessage, appointment}: InvitationPage,
  isPreview: boolean,
) => {
  const {name, bannerImageUrl, logo, themes, languageCode} = organization
  const open = write(languageCode, 'open')
  const colour = `background: ${themes[0]?.primaryColor}`
  // In a preview the button is a plain span, so it looks the same but leads nowhere.
  return sendPage(
    reply,
    name,
    html`
      <section class="invitation">
        ${bannerImageUrl && html`<img class="cover" src="${bannerImageUrl}" alt="">`}
        ${logo && html`<img class="logo" src="${logo}" alt="">`}
        <h1>${name}</h1>
        <p>${inviteMessage}</p>
        ${
          appointment &&
          html`
            <div class="appointment">
              <h2>${appointment.title}</h2>
              <p>${formatStart(organization, appointment.startDateTime)}</p>
            </div>
          `
        }
        ${
          isPreview
            ? html`<span class="button" style="${colour}">${open}</span>`
            : html`<a class="button" style="${colour}" href="/">${open}</a>`
        }
        <p><small>${write(languageCode, 'howToSignIn')}</small></p>
        <p>${inviter}</p>
      </section>
    `,
    languageCode,
  )
}

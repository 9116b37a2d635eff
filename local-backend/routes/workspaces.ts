/*
 * Serves workspaces to their members and lets professionals edit them. Reading one workspace needs
 * memberOf, while the editing routes go through ownWorkspace, which checks the professional before
 * it looks the workspace up. Edits change the shared organization object directly, and
 * toOrganization turns it into the full answer, with addresses that fit the request. Services and
 * logo together also decide when the first edition of the page is done.
 */
import {
  type Asking,
  memberOf,
  representativeInPath,
  representativeOf,
  requireOwnId,
  signedInPerson,
} from '../access'
import type {Backend} from '../backend'
import {found, Refusal} from '../errors'
import {type Addressed, originOf, toAddress} from '../origin'
import type {Organization} from '../records'
import {type App, ids, listOf, name, object, text} from '../shape'
import {keepPicture} from '../uploads'
import {findOrganization, organizationsOf} from '../world'

const params = ids('organizationId')

/**
 * Builds the answer without touching the stored record. The two counts move into counters, and
 * picture addresses and the clinic link are made for each request rather than stored.
 */
const toOrganization = (request: Addressed, organization: Organization) => {
  // These three are taken out of the rest because they go into the answer in another form: as
  // counters, or as a message with the clinic link on a new line. An empty or absent message stays
  // as it is, without a link.
  const {patientsAdded, invitationsIssued, digitalClinicInviteMessage, ...record} = organization
  const digitalClinicUrl = `${originOf(request)}/clinic/${organization.publicId}`
  return {
    ...record,
    logo: toAddress(request, organization.logo),
    bannerImageUrl: toAddress(request, organization.bannerImageUrl),
    digitalClinicUrl,
    digitalClinicInviteMessage:
      digitalClinicInviteMessage && `${digitalClinicInviteMessage}\n${digitalClinicUrl}`,
    customer: {uuid: organization.id, name: organization.name},
    counters: [
      {counter: 'PATIENT_ADDITIONS_PERFORMED', count: patientsAdded},
      {counter: 'PATIENT_INVITATIONS_ISSUED', count: invitationsIssued},
    ],
  }
}

/** A page has had its first edition once it has what every page needs. */
const countEdition = (organization: Organization) => {
  // Needs at least one service and a logo, in either order, which is why both routes that set them
  // call this. The flag isn't raised again here: emptying the services later leaves it false.
  if (organization.services.length && organization.logo) organization.initialEditionPending = false
}

export const workspaces = (app: App, backend: Backend) => {
  const {world} = backend

  /** The workspace in the path, as long as the asking professional works there. */
  const ownWorkspace = (request: Asking & {params: {organizationId: string}}) => {
    representativeOf(backend, request, request.params.organizationId)
    return found(findOrganization(world, request.params.organizationId))
  }

  app.get(
    '/organizations/reduced-listing',
    {schema: {querystring: object({}, {representativeUuid: text, individualId: text})}},
    async request => {
      const {representativeUuid, individualId} = request.query
      const {person} = signedInPerson(backend, request)
      requireOwnId(person, representativeUuid ?? individualId)
      // If both ids are sent, representativeUuid wins, here as in the check above, so the id that
      // was checked belongs to the role that is listed.
      const role = representativeUuid ? 'ORGANIZATION_REPRESENTATIVE' : 'ORGANIZATION_INDIVIDUAL'
      return organizationsOf(world, person, role).map(
        ({id, name, logo, createdAt, disabledFeatures}) => ({
          uuid: id,
          name,
          logo: toAddress(request, logo),
          createdAt,
          disabledFeatures,
        }),
      )
    },
  )

  app.get('/organizations/:organizationId', {schema: {params}}, async request => {
    const {organizationId} = request.params
    // Members in general may read, so this doesn't use ownWorkspace, which asks for a
    // professional.
    memberOf(backend, request, organizationId)
    return toOrganization(request, found(findOrganization(world, organizationId)))
  })

  app.patch(
    '/organizations/:organizationId',
    {schema: {params, body: object({}, {name, welcomeMessage: text})}},
    async request => {
      const organization = ownWorkspace(request)
      // A field left out keeps its present value. Inside this handler, name is the text from the
      // request and hides the imported schema of the same name.
      const {name = organization.name, welcomeMessage = organization.welcomeMessage} = request.body
      // Checked before the assignment, so a name of nothing but spaces leaves the workspace
      // unchanged.
      if (!name.trim()) throw new Refusal(400, 'INVALID_INPUT')
      Object.assign(organization, {name, welcomeMessage})
      return toOrganization(request, organization)
    },
  )

  app.patch(
    '/organizations/:organizationId/digital-clinic',
    {schema: {params, body: object({services: listOf(text)})}},
    async request => {
      const organization = ownWorkspace(request)
      organization.services = request.body.services
      countEdition(organization)
      const {id, publicId, countryCode, name, services, createdAt, disabledFeatures} = organization
      return {
        organizationUuid: id,
        publicId,
        countryCode,
        name,
        services,
        createdAt,
        disabledFeatures,
      }
    },
  )

  app.post('/organizations/:organizationId/profile-image', {schema: {params}}, async request => {
    // Access is checked before the picture is kept. If keeping it fails, the old logo stays and
    // the edition isn't counted.
    const organization = ownWorkspace(request)
    organization.logo = await keepPicture(world, request.body)
    countEdition(organization)
    return {}
  })

  app.post('/organizations/:organizationId/banner-image', {schema: {params}}, async request => {
    // JavaScript evaluates the object on the left before it awaits the right side, so the access
    // check still comes before the upload is kept.
    ownWorkspace(request).bannerImageUrl = await keepPicture(world, request.body)
    return {}
  })

  app.patch(
    '/organizations/:organizationId/representatives/:representativeId',
    {schema: {params: ids('organizationId', 'representativeId'), body: object({profession: text})}},
    async request => {
      representativeInPath(backend, request)
      // The profession is stored on the workspace, not on the professional, so a later request for
      // the same workspace replaces it.
      ownWorkspace(request).signupProfession = request.body.profession
      return {}
    },
  )

  app.post(
    '/organizations/:organizationId/completed-onboarding',
    {schema: {params}},
    async request => {
      // Called only for its check: the request is refused or answered, and no state changes here.
      ownWorkspace(request)
      return {}
    },
  )
}

/*
 * Sends the typed details to the server, one function for each step of the onboarding, and tracks
 * the steps that succeed. The ids come from the session holder, so a login must be open. The
 * picture takes two calls: `saveProfileImage` uploads it, then `fetchStoredImage` reads the
 * address it is stored under. `finishDetails` ends the onboarding of the workspace.
 */
import {updateOrganizationRepresentative} from '@/backend/contacts/representatives'
import {withLoggedInStateInvariant} from '@/backend/guards/invariants'
import {saveUserInfo} from '@/backend/session/session'
import {setNameAndEmail} from '@/backend/session/users'
import {
  fetchAndUpdateOrganization,
  finishOrganizationOnboarding,
  patchOrganization,
  updateProfileImage,
} from '@/backend/workspace/organizations'
import {createLocalFile} from '@/components/media-upload/pick-media'
import {assertNonNull} from '@/core/assert'
import {trackOnboardingStep} from '@/login/flow/track-onboarding-step'
import {selectOrganization} from '@/state/organization'
import {sessionHolder} from '@/state/store/session-holder'
import {currentState, type Dispatch} from '@/state/store/store-access'

/** What a new professional tells about themselves and the workspace, as typed. */
export interface Details {
  firstName: string
  lastName: string
  email: string
  workspaceName: string
  profession: string
  /** Address of the stored logo, or of a picture that was just chosen. */
  profileImageUrl: string
}

/**
 * Read anew at each call, so the ids are those of the login open at that moment. Both must be
 * there, even where only the workspace's is used.
 */
const openIds = () => ({
  organizationId: assertNonNull(sessionHolder.getOrganizationId()),
  representativeId: assertNonNull(sessionHolder.getRepresentativeId()),
})

// Each of these answers what the server has stored, for the fields to show.

export const savePersonalDetails = async ({firstName, lastName, email}: Details) => {
  const answer = setNameAndEmail({
    uuid: assertNonNull(sessionHolder.getRoleIndependentUserId()),
    firstName: firstName.trim(),
    lastName: lastName.trim(),
    email: email.trim(),
  })
  // The guard has to stand between the answer and `saveUserInfo`. If another person has signed in
  // meanwhile, the former user's name would otherwise land in their login.
  const user = await saveUserInfo(await withLoggedInStateInvariant(answer))
  const stored = {
    firstName: user.firstName ?? '',
    lastName: user.lastName ?? '',
    email: user.email ?? '',
  }
  trackOnboardingStep('PERSONAL_DETAILS_FILLED', {
    FirstName: stored.firstName,
    LastName: stored.lastName,
    Email: stored.email,
  })
  return stored
}

export const saveProfessionalDetails = async (details: Details, dispatch: Dispatch) => {
  const {organizationId, representativeId} = openIds()
  const workspaceName = details.workspaceName.trim()
  const profession = details.profession.trim()

  // The two requests are separate: if the second fails, the new name is already stored, and a
  // repeated save sends it again.
  await patchOrganization(dispatch, {organizationId, name: workspaceName})
  // A blank profession sends nothing, so one that was stored earlier stays.
  if (profession) {
    await updateOrganizationRepresentative({
      organizationId,
      representativeUuid: representativeId,
      organizationRepresentativePatch: {profession},
    })
  }
  // The answer is read from the store, so this fetch must have ended before it.
  await fetchAndUpdateOrganization(dispatch, organizationId)
  trackOnboardingStep('PROFESSIONAL_DETAILS_FILLED', {
    WorkspaceName: workspaceName,
    Profession: profession,
  })
  const {name = '', signupProfession = ''} = selectOrganization(currentState())
  return {workspaceName: name, profession: signupProfession}
}

export const saveProfileImage = async ({profileImageUrl}: Details) => {
  const {organizationId, representativeId} = openIds()
  const file = await createLocalFile(profileImageUrl)
  await updateProfileImage({organizationId, dvUuid: representativeId, file})
}

/**
 * Call it after the upload. The step is tracked only when the fetch has succeeded, and a workspace
 * without a logo gives an empty address.
 */
export const fetchStoredImage = async (dispatch: Dispatch) => {
  await fetchAndUpdateOrganization(dispatch, openIds().organizationId)
  trackOnboardingStep('LOGO_ADDED')
  return {profileImageUrl: selectOrganization(currentState()).logo ?? ''}
}

export const finishDetails = () => finishOrganizationOnboarding(openIds().organizationId)

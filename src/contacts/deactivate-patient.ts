import {deactivate} from '@/backend/contacts/individuals'
import {onlyHere} from '@/backend/guards/only-here'
import {assertNonNull} from '@/core/assert'
import {SYSTEM_MESSAGE_DEACTIVATE_INDIVIDUAL_SUCCESS} from '@/core/settings/system-message-keys'
import {namesOf} from '@/core/text/names-of'
import type {Translate} from '@/core/translate'
import {selectOrganization} from '@/state/organization'
import type {Contact} from '@/state/records/contact'
import {sessionHolder} from '@/state/store/session-holder'
import type {AppStore} from '@/state/store/store-access'
import {showSystemMessage} from '@/state/system-message'

/** Takes a patient out of the open workspace. Their list tells who it was. */
export const deactivatePatient = async (
  {dispatch, getState}: AppStore,
  patient: Contact,
  translate: Translate,
) => {
  const organizationId = assertNonNull(sessionHolder.getOrganizationId())
  const names = namesOf(patient, selectOrganization(getState()), translate)
  // The next person to sign in must not read it.
  const dispatchHere = onlyHere(dispatch)
  await deactivate(dispatch, {organizationId, individualId: patient.id})
  dispatchHere(showSystemMessage(SYSTEM_MESSAGE_DEACTIVATE_INDIVIDUAL_SUCCESS, names))
}

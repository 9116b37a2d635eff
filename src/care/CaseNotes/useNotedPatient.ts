import {useIsFocused, useNavigation} from '@react-navigation/native'
import {useEffect, useState} from 'react'
import {useSelector} from 'react-redux'

import {nameToTitleCase} from '@/core/text/person-names'
import {resetNavigationToHome} from '@/navigation/navigation'
import type {Navigation} from '@/navigation/types'
import {selectCurrentContact} from '@/state/contacts'
import {selectRole} from '@/state/login-state'
import {selectOrganization} from '@/state/organization'

/** Whom the notes are about: the patient who was open when the screen was opened, and nobody else after that. */
export const useNotedPatient = () => {
  const navigation = useNavigation<Navigation>()
  const contact = useSelector(selectCurrentContact)
  const {id: organizationId = ''} = useSelector(selectOrganization)
  const role = useSelector(selectRole)
  const [opened] = useState(contact)

  // Nobody is open after a reload, and patients can be deleted meanwhile.
  const isGone = !contact
  // Not under another screen, which may be another patient's call: it leads back here.
  const isFocused = useIsFocused()
  useEffect(() => {
    if (isGone && isFocused) resetNavigationToHome(navigation, role)
  }, [isGone, isFocused, navigation, role])

  return {
    patient: opened && {organizationId, individualId: opened.id},
    name: opened ? nameToTitleCase(opened.firstName, opened.lastName) : '',
  }
}

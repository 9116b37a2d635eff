import {useSelector} from 'react-redux'

import {selectCurrentContact} from '@/state/contacts'
import {selectOrganization} from '@/state/organization'
import {selectRepresentative} from '@/state/representative'

/** Who writes to whom. */
export const useSender = () => ({
  organizationId: useSelector(selectOrganization).id ?? '',
  individualId: useSelector(selectCurrentContact)?.id ?? '',
  representativeId: useSelector(selectRepresentative).id,
})

import {useSelector} from 'react-redux'

import {SystemMessage} from '@/components/overlays/SystemMessage'
import * as keys from '@/core/settings/system-message-keys'
import {useTranslate} from '@/core/translate'
import {selectCarePlans} from '@/state/care-plans'

/** How actions ended, those of the screens that lead back here too. */
export function PatientBanners() {
  const translate = useTranslate()
  const {current} = useSelector(selectCarePlans)
  const plan = {name: current?.title ?? ''}
  const copied = (what: string) => `${translate(what)} ${translate('GENERIC_COPIED').toLowerCase()}`

  return (
    <>
      <SystemMessage
        info
        messageKey={keys.SYSTEM_MESSAGE_PHONE_NUMBER_COPIED}
        message={copied('GENERIC_PHONE_NUMBER')}
      />
      <SystemMessage
        info
        messageKey={keys.SYSTEM_MESSAGE_EMAIL_ADDRESS_COPIED}
        message={copied('GENERIC_EMAIL_ADDRESS')}
      />
      <SystemMessage
        info
        messageKey={keys.SYSTEM_MESSAGE_NIN_COPIED}
        message={copied('GENERIC_NIN')}
      />
      <SystemMessage
        info
        messageKey={keys.SYSTEM_MESSAGE_CARE_PLAN_REMOVE_SUCCESS}
        message={translate('SYSTEM_MESSAGE_CARE_PLAN_REMOVE_SUCCESS', plan)}
      />
      <SystemMessage
        error
        dismissable
        dissolveAfter={-1}
        messageKey={keys.SYSTEM_MESSAGE_CARE_PLAN_REMOVE_ERROR}
        message={translate('SYSTEM_MESSAGE_CARE_PLAN_REMOVE_ERROR', plan)}
      />
      <SystemMessage
        error
        messageKey={keys.SYSTEM_MESSAGE_DEACTIVATE_INDIVIDUAL_ERROR}
        message={translate('SYSTEM_MESSAGE_DEACTIVATE_INDIVIDUAL_ERROR')}
      />
      <SystemMessage
        error
        messageKey={keys.SYSTEM_MESSAGE_ASSIGN_REPS_ERROR}
        message={translate('SYSTEM_MESSAGE_ASSIGN_REPS_ERROR')}
      />
      <SystemMessage
        error
        messageKey={keys.SYSTEM_MESSAGE_PATIENT_INFO_ERROR}
        message={translate('GENERIC_ERROR_TRY_AGAIN')}
      />
      <SystemMessage
        info
        messageKey={keys.SYSTEM_MESSAGE_SCHEDULE_MESSAGE_DELETE_SUCCESS}
        message={translate('SYSTEM_MESSAGE_SCHEDULE_MESSAGE_DELETE_SUCCESS')}
      />
      <SystemMessage
        info
        messageKey={keys.SYSTEM_MESSAGE_SCHEDULE_MESSAGE_UPDATE_SUCCESS}
        message={translate('SYSTEM_MESSAGE_SCHEDULE_MESSAGE_UPDATE_SUCCESS')}
      />
    </>
  )
}

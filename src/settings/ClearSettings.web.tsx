import RefreshCcw from 'lucide-react-native/icons/refresh-ccw'
import {useDispatch} from 'react-redux'

import {RowLink} from '@/components/rows'
import {useTranslate} from '@/core/translate'
import type {Dispatch} from '@/state/store/store-access'
import {confirmAndExecuteReset} from './confirm-and-execute-reset'

/** A way out when what the browser has stored is in disorder. */
export function ClearSettings() {
  const dispatch = useDispatch<Dispatch>()
  const translate = useTranslate()
  return (
    <RowLink
      leftIcon={RefreshCcw}
      labelText={translate('GENERIC_RESET_SETTINGS')}
      onPressRow={() => confirmAndExecuteReset(translate, dispatch)}
    />
  )
}

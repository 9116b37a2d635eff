import {Alert as SystemAlert} from 'react-native'

import type {Alert} from '@/state/alerts-viewer'
import type {RootState} from '@/state/store/root-reducer'
import type {Dispatch} from '@/state/store/store-access'

const open = new Set<Alert>()

export const isAlertOpen = (_state: RootState) => open.size > 0

export const alertService = (alert: Alert, _dispatch: Dispatch) => {
  const {title = '', message, buttons, options} = alert
  const closing = (next?: () => void) => () => {
    open.delete(alert)
    next?.()
  }
  open.add(alert)
  SystemAlert.alert(
    title,
    message,
    buttons.map(button => ({...button, onPress: closing(button.onPress)})),
    // Android also closes one when the next is shown.
    {...options, onDismiss: closing(options?.onDismiss)},
  )
}

import {Alert as SystemAlert} from 'react-native'

import type {Alert} from '@/state/alerts-viewer'
import type {Dispatch} from '@/state/store/store-access'

export const alertService = (
  {title = '', message, buttons, options}: Alert,
  _dispatch: Dispatch,
) => {
  SystemAlert.alert(title, message, buttons, options)
}

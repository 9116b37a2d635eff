import {type Alert, selectAlertsViewer, showAlertsViewer} from '@/state/alerts-viewer'
import type {RootState} from '@/state/store/root-reducer'
import type {Dispatch} from '@/state/store/store-access'

export const isAlertOpen = (state: RootState) => {
  const {title, message} = selectAlertsViewer(state)
  return Boolean(title || message)
}

export const alertService = (alert: Alert, dispatch: Dispatch) => {
  dispatch(showAlertsViewer(alert))
}

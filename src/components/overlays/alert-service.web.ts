import {type Alert, showAlertsViewer} from '@/state/alerts-viewer'
import type {Dispatch} from '@/state/store/store-access'

export const alertService = (alert: Alert, dispatch: Dispatch) => {
  dispatch(showAlertsViewer(alert))
}

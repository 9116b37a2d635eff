/*
 * Holds the one alert on display, including the callbacks of its buttons, which the viewer reads
 * from the store.
 */
import {createReducer} from './store/create-reducer'
import type {RootState} from './store/root-reducer'

interface AlertButton {
  text: string
  onPress?: () => void
  style?: 'cancel' | 'destructive'
}

export interface Alert {
  title?: string
  message?: string
  buttons: AlertButton[]
  options?: {cancelable: boolean; onDismiss?: () => void}
}

const initial: Partial<Alert> = {title: ''}

/** The browser's alert; phones show their own. */
export const alertsViewerReducer = createReducer(initial, {
  // Merges into the current state, so a field that the new alert leaves out keeps its value until
  // the alert is hidden.
  SHOW_ALERTS_VIEWER: (state, alert: Alert) => ({...state, ...alert}),
  HIDE_ALERTS_VIEWER: () => initial,
})

export const showAlertsViewer = (alert: Alert) => ({type: 'SHOW_ALERTS_VIEWER', payload: alert})
export const hideAlertsViewer = () => ({type: 'HIDE_ALERTS_VIEWER'})

export const selectAlertsViewer = (state: RootState) => state.alertsViewer

import {hideActionModal} from './action-modal'
import {actionSheetClosed} from './action-sheet'
import {hideAlertsViewer} from './alerts-viewer'
import {hideAttachmentViewer} from './attachment-viewer'
import type {Dispatch} from './store/store-access'

/** Closes what any screen can open above itself: it would cover the next one, and act on what was open before. */
export const closeOverlays = (dispatch: Dispatch) => {
  dispatch(hideActionModal())
  dispatch(actionSheetClosed())
  dispatch(hideAlertsViewer())
  dispatch(hideAttachmentViewer())
}

import {Fragment, useEffect, useState} from 'react'
import {useDispatch} from 'react-redux'
import {ActionSheetHost} from '@/components/overlays/ActionSheetHost'
import {AlertsViewer} from '@/components/overlays/AlertsViewer'
import {AttachmentViewer} from '@/components/overlays/AttachmentViewer'
import {eventsService} from '@/core/async/events'
import {hideActionModal} from '@/state/action-modal'
import {actionSheetClosed} from '@/state/action-sheet'
import {hideAlertsViewer} from '@/state/alerts-viewer'
import {hideAttachmentViewer} from '@/state/attachment-viewer'
import {ActionModalContainer} from './action-modals/ActionModalContainer'
import {ExternalLinkSheet} from './ExternalLinkSheet'

const closings = [hideActionModal, actionSheetClosed, hideAlertsViewer, hideAttachmentViewer]

/** What any screen can open above itself. */
export function Overlays() {
  const dispatch = useDispatch()
  const [logouts, setLogouts] = useState(0)

  useEffect(() => {
    // Or a patient's picture would stay in view above the question for the PIN.
    const closeAll = () => {
      for (const close of closings) dispatch(close())
      setLogouts(count => count + 1)
    }
    eventsService.on('LOGGING_OUT', closeAll)
    return () => eventsService.off('LOGGING_OUT', closeAll)
  }, [dispatch])

  return (
    // Begun anew, so that nothing is left to be seen while it slides out.
    <Fragment key={logouts}>
      <AttachmentViewer />
      <ActionModalContainer />
      <ActionSheetHost />
      <AlertsViewer />
      <ExternalLinkSheet />
    </Fragment>
  )
}

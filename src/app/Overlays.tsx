import {Fragment, useEffect, useState} from 'react'
import {useStore} from 'react-redux'
import {ActionSheetHost} from '@/components/overlays/ActionSheetHost'
import {AlertsViewer} from '@/components/overlays/AlertsViewer'
import {AttachmentViewer} from '@/components/overlays/AttachmentViewer'
import {keepTellingFailures} from '@/components/overlays/tell-failure'
import {eventsService} from '@/core/async/events'
import {closeOverlays} from '@/state/close-overlays'
import type {AppStore} from '@/state/store/store-access'
import {ActionModalContainer} from './action-modals/ActionModalContainer'
import {ExternalLinkSheet} from './ExternalLinkSheet'

/** What any screen can open above itself. */
export function Overlays() {
  const store = useStore() as AppStore
  const {dispatch} = store
  const [logouts, setLogouts] = useState(0)

  useEffect(() => {
    // Or a patient's picture would stay in view above the question for the PIN.
    const closeAll = () => {
      closeOverlays(dispatch)
      setLogouts(count => count + 1)
    }
    eventsService.on('LOGGING_OUT', closeAll)
    return () => eventsService.off('LOGGING_OUT', closeAll)
  }, [dispatch])

  useEffect(() => keepTellingFailures(store), [store])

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

import {ActionSheetHost} from '@/components/ActionSheetHost'
import {AlertsViewer} from '@/components/AlertsViewer'
import {AttachmentViewer} from '@/components/AttachmentViewer'
import {ActionModalContainer} from '@/components/action-modal/ActionModalContainer'
import {FileOpenPrompt} from '@/components/FileOpenPrompt'
import {ExternalLinkSheet} from './ExternalLinkSheet'

/** What any screen can open above itself. */
export const Overlays = () => (
  <>
    <AttachmentViewer />
    <ActionModalContainer />
    <ActionSheetHost />
    <AlertsViewer />
    <ExternalLinkSheet />
    <FileOpenPrompt />
  </>
)

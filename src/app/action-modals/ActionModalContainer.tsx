import {type ComponentType, useEffect, useRef} from 'react'
import {useDispatch, useSelector} from 'react-redux'

import type {
  ActionModalName,
  ActionModalProps,
  SheetParams,
} from '@/components/action-modal/action-modal-props'
import {BottomSheet} from '@/components/overlays/BottomSheet'
import {CurtainBar} from '@/components/overlays/CurtainBar'
import {isMobileOrTabletWeb, isNative} from '@/core/device/platform'
import {logger} from '@/core/logger'
import {useTranslate} from '@/core/translate'
import {hideActionModal, respondActionModal, selectActionModalState} from '@/state/action-modal'
import {ActionModalPanel} from './ActionModalPanel'
import {actionModals} from './action-modals'

/** The app's one place for action modals, which `useShowActionModal` opens from any screen. */
export function ActionModalContainer() {
  const dispatch = useDispatch()
  const translate = useTranslate()
  const {dialog} = useSelector(selectActionModalState)

  // The store forgets a modal at once; it stays readable while it slides out.
  const last = useRef(dialog)
  if (dialog) last.current = dialog
  const name = last.current?.contentComponent as ActionModalName | undefined
  const modal = name && actionModals[name]

  useEffect(() => {
    if (name && !modal) logger.warn(`invalid ActionModal: ${name}`)
  }, [name, modal])
  if (!modal) return null

  // `showActionModal` lets through only what the named one wants.
  const Content: ComponentType<ActionModalProps<never>> = modal.Content
  const params = last.current?.params as SheetParams
  const close = () => dispatch(hideActionModal())
  const onResponse = () => {
    // A second press, while the sheet slides out, must not answer the next modal.
    if (!dialog) return
    dispatch(respondActionModal())
    close()
  }

  return (
    <BottomSheet
      visible={Boolean(dialog)}
      label={params.title ?? translate(modal.title)}
      onClose={close}
      closeOnBackdrop={!params.disableBackdropClose}
      closeOnSwipe={!params.disableModalSwipe}
    >
      {!params.disableModalSwipe && (isNative || isMobileOrTabletWeb) && <CurtainBar />}
      <ActionModalPanel params={params} isWide={modal.isWide} onClose={close}>
        <Content onResponse={onResponse} params={params as never} />
      </ActionModalPanel>
    </BottomSheet>
  )
}

/*
 * Takes a picture or film from the button press to `onMediaSelected`. A picked file that is too
 * large ends in a message, and an image that comes with its `File` waits in `uncut` until the crop
 * dialog answers. Everything else, stock photos included, is handed on at once.
 */
import {useState} from 'react'
import {useDispatch} from 'react-redux'

import type {StockPhoto} from '@/backend/library/stock-photos'
import {ignoreError} from '@/core/async/do-nothing'
import {FILE_PICKER_TYPE_IMAGE} from '@/core/settings/constants'
import {SYSTEM_MESSAGE_UNREADABLE_PICTURE} from '@/core/settings/system-message-keys'
import {showSystemMessage} from '@/state/system-message'
import {isTooLarge, tellTooLarge} from './file-too-large'
import {pickMedia} from './pick-media'
import type {MediaType, MediaWishes} from './picked-media'

export type OnMediaSelected = (address: string, type: MediaType) => void

export const useMediaUploadBrowser = (onMediaSelected: OnMediaSelected, wishes: MediaWishes) => {
  const dispatch = useDispatch()
  const [uncut, setUncut] = useState<File>()

  const handleUploadButtonPressed = async () => {
    // The picker has logged what went wrong.
    const picked = await pickMedia(wishes).catch(ignoreError)
    // A closed picker and a failed one both end here, without a message.
    if (!picked) return
    const {uri, type, file} = picked
    // Only a pick that carries its `File` has a size to check; without one it passes.
    if (isTooLarge(file?.size)) {
      dispatch(tellTooLarge())
    } else if (file && type === FILE_PICKER_TYPE_IMAGE) {
      // The address of the uncut picture is dropped here: `handleCropped` brings the one that
      // counts.
      setUncut(file)
    } else {
      onMediaSelected(uri, type)
    }
  }

  const handleCropped = (address: string) => {
    setUncut(undefined)
    onMediaSelected(address, FILE_PICKER_TYPE_IMAGE)
  }

  const handleUnreadable = () => {
    // Clearing `uncut` closes the dialog, so the message isn't shown behind it.
    setUncut(undefined)
    dispatch(showSystemMessage(SYSTEM_MESSAGE_UNREADABLE_PICTURE))
  }

  const handleStockPhotoSelected = ({large}: StockPhoto) =>
    onMediaSelected(large, FILE_PICKER_TYPE_IMAGE)

  return {
    uncut,
    handleUploadButtonPressed,
    handleCropped,
    handleCropCancelled: () => setUncut(undefined),
    handleUnreadable,
    handleStockPhotoSelected,
  }
}

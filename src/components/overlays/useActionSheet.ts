import {useDispatch} from 'react-redux'

import {actionSheetClosed, actionSheetOpen} from '@/state/action-sheet'

export interface ActionSheetOptions {
  options: string[]
  /** Stands apart, and answers a press beside the sheet. The last one, unless told otherwise. */
  cancelButtonIndex?: number
  destructiveButtonIndex?: number
}

export type ShowActionSheet = (
  options: ActionSheetOptions,
  onChosen: (index: number) => void,
) => void

let show: ShowActionSheet | undefined
/** A screen that opens first, by a link, may ask before the host is there. */
let waiting: (() => void) | undefined

/** The app's one host announces itself here, so that every screen can ask it. */
export const keepActionSheetHost = (host?: ShowActionSheet) => {
  show = host
  if (!host) return
  waiting?.()
  waiting = undefined
}

export const useActionSheet = (): ShowActionSheet => {
  const dispatch = useDispatch()
  return (options, onChosen) => {
    const open = () => {
      dispatch(actionSheetOpen())
      show?.(options, index => {
        dispatch(actionSheetClosed())
        onChosen(index)
      })
    }
    if (show) open()
    else waiting = open
  }
}

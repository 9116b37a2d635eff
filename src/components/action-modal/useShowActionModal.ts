import {useCallback, useEffect, useRef} from 'react'
import {useStore} from 'react-redux'
import type {ActionModalParams} from '@/components/action-modal/action-modal-props'
import {noOps} from '@/core/async/do-nothing'
import {
  type ActionModalName,
  actionModalResponseProcessed,
  selectActionModalState,
  showActionModal,
} from '@/state/action-modal'
import type {RootState} from '@/state/store/root-reducer'

interface ActionModalResult {
  /** "cancelled" when the modal went away in any other way than by its own answer. */
  status: 'responded' | 'cancelled'
}

/** Opens the named modal and tells how it ended, as long as the screen that asked is there. */
export function useShowActionModal(name: ActionModalName) {
  const store = useStore<RootState>()
  const stopWaiting = useRef<() => void>(noOps)
  useEffect(() => () => stopWaiting.current(), [])

  return useCallback(
    (params?: ActionModalParams) =>
      new Promise<ActionModalResult>(resolve => {
        stopWaiting.current()
        store.dispatch(showActionModal(name, params))

        const settle = (status: ActionModalResult['status']) => {
          stopWaiting.current()
          resolve({status})
        }
        stopWaiting.current = store.subscribe(() => {
          const {dialog, response} = selectActionModalState(store.getState())
          if (response) {
            settle('responded')
            store.dispatch(actionModalResponseProcessed())
          } else if (dialog?.contentComponent !== name) {
            settle('cancelled')
          }
        })
      }),
    [store, name],
  )
}

import {useCallback, useEffect, useRef} from 'react'
import {useStore} from 'react-redux'
import {noOps} from '@/core/async/do-nothing'
import {actionModalResponseProcessed, selectActionModalState} from '@/state/action-modal'
import type {RootState} from '@/state/store/root-reducer'
import type {ActionModalName, ParamsOf} from './action-modal-props'
import {showActionModal} from './show-action-modal'

interface ActionModalResult {
  /** "cancelled" when the modal went away in any other way than by its own answer. */
  status: 'responded' | 'cancelled'
}

/** Opens the named modal and tells how it ended, as long as the screen that asked is there. */
export function useShowActionModal<Name extends ActionModalName>(name: Name) {
  const store = useStore<RootState>()
  const stopWaiting = useRef<() => void>(noOps)
  useEffect(() => () => stopWaiting.current(), [])

  return useCallback(
    (...params: ParamsOf<Name>) =>
      new Promise<ActionModalResult>(resolve => {
        stopWaiting.current()
        store.dispatch(showActionModal(name, ...params))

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

import {useNavigation} from '@react-navigation/native'
import {useCallback, useEffect, useRef, useState} from 'react'
import {useDispatch} from 'react-redux'

import {alertService} from '@/components/overlays/alert-service'
import type {Dispatch} from '@/state/store/store-access'
import type {Navigation} from './types'

interface Question {
  title: string
  message?: string
  discardButtonText: string
  stayButtonText: string
}

/** Whatever would take a `dirty` screen away first asks whether to discard what was typed there. */
export const useConfirmNavigatingAway = (question: Question) => {
  const navigation = useNavigation<Navigation>()
  const dispatch = useDispatch<Dispatch>()
  const [dirty, setDirtyState] = useState(false)

  // A screen that has saved clears its flag and leaves at once, before it is drawn anew.
  const isDirty = useRef(false)
  const setDirty = useCallback((value: boolean) => {
    isDirty.current = value
    setDirtyState(value)
  }, [])

  const newestQuestion = useRef(question)
  newestQuestion.current = question

  useEffect(
    () =>
      navigation.addListener('beforeRemove', event => {
        if (!isDirty.current || event.defaultPrevented) return
        event.preventDefault()
        const {title, message, discardButtonText, stayButtonText} = newestQuestion.current
        const discard = () => navigation.dispatch(event.data.action)
        alertService(
          {
            title,
            message,
            buttons: [
              {text: discardButtonText, style: 'destructive', onPress: discard},
              {text: stayButtonText},
            ],
            options: {cancelable: false},
          },
          dispatch,
        )
      }),
    [navigation, dispatch],
  )
  return {dirty, setDirty}
}

import {useIsFocused, useNavigation} from '@react-navigation/native'
import {useEffect} from 'react'
import {useSelector} from 'react-redux'

import {logger} from '@/core/logger'
import {safelyGoBack} from '@/navigation/navigation'
import type {Navigation} from '@/navigation/types'
import {selectFormBeneath} from '@/state/form-beneath'
import type {RootState} from '@/state/store/root-reducer'

/** Leaves a screen that a link, a reload or the browser's history has opened out of turn. */
export const useLeaveOutOfTurn = (isOutOfTurn: boolean, screenName: string) => {
  const navigation = useNavigation<Navigation>()
  const isFocused = useIsFocused()

  useEffect(() => {
    // One that is just being left stays drawn until it has moved out.
    if (!isOutOfTurn || !isFocused) return
    // What it needs may come from a screen that is drawn at the same time.
    const timer = setTimeout(() => {
      logger.error(`invalid state, leaving ${screenName} screen`)
      safelyGoBack(navigation)
    })
    return () => clearTimeout(timer)
  }, [isOutOfTurn, isFocused, navigation, screenName])
}

interface Step<Words> {
  /** What is written in the form. */
  what: string
  /** For the log. */
  screenName: string
  /** Whether what is written there leads here. */
  isNext?: (words: Words) => boolean
}

/** The form beneath, for a screen that goes on with it, and leaves without it. */
export const useStep = <Words>({what, screenName, isNext = () => true}: Step<Words>) => {
  const form = useSelector((state: RootState) => selectFormBeneath<Words>(state, what))
  useLeaveOutOfTurn(!(form?.isOpen() && isNext(form.words)), screenName)
  return form
}

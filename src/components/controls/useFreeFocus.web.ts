import {type RefObject, useLayoutEffect} from 'react'
import type {View} from 'react-native'

/**
 * Lets the page beneath a layer have the focus again from the moment in which the layer begins to leave. Its modal
 * would otherwise take it back, from the next step's field, for example.
 */
export const useFreeFocus = (content: RefObject<View | null>, isLeaving: boolean) => {
  useLayoutEffect(() => {
    const element = content.current as HTMLElement | null
    const modal = element?.closest<HTMLElement>('body > *')
    if (modal) modal.inert = isLeaving
  }, [content, isLeaving])
}

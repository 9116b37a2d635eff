import type {RefObject} from 'react'
import type {View} from 'react-native'

/** Phones have no focus to keep in a layer. */
export const useFreeFocus = (_content: RefObject<View | null>, _isLeaving: boolean) => {}

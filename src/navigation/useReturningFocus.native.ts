import type {RefObject} from 'react'
import type {View} from 'react-native'

export const useReturningFocus = (
  _screen: RefObject<View | null>,
  _isOpen: boolean,
  _orNext?: boolean,
) => {}

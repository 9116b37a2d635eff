import {useRef} from 'react'
import type {View} from 'react-native'

/** Phones have no such focus. */
export const useFocusInside = (_isOpen: boolean) => useRef<View>(null)

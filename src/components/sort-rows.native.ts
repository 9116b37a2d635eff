import type {LegendListRef} from '@legendapp/list/react-native'
import type {RefObject} from 'react'

/** Phones read the rows by their place on the screen. */
export const sortRows = (_list: LegendListRef) => {}
export const useSortedRows = (_list: RefObject<LegendListRef | null>) => ({})

import type {LegendListRef} from '@legendapp/list/react-native'

/** Phones read the rows by their place on the screen. */
export const sortRows = (_list: LegendListRef) => {}

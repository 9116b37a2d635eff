import {useWindowDimensions} from 'react-native'

/** A phone on its side: the bars of the app and the browser, or a keyboard, would leave no room for what is between. */
export const useIsLow = () => useWindowDimensions().height < 440

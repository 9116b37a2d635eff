import {useWindowDimensions} from 'react-native'

/** The smallest phones, where long words have to share the bar. */
export const useIsNarrow = () => useWindowDimensions().width < 360

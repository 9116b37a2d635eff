import {useWindowDimensions} from 'react-native'

/** Room for names beside their icons, and for two columns in the side menu. */
export const useIsWide = () => useWindowDimensions().width >= 768

import {useWindowDimensions} from 'react-native'
import {isWeb} from '@/core/device/platform'

/** On a phone on its side, the bars of the browser and the app would leave no room for a whole row between them. */
export const useIsLow = () => useWindowDimensions().height < 440 && isWeb

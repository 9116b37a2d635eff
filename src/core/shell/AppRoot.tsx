/*
 * Draws one fixed text and takes no props or state.
 */
import {Text} from 'react-native'

export const AppRoot = () => <Text>Zuvo</Text>

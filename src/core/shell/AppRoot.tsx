import Constants from 'expo-constants'
import {Text} from 'react-native'

export const AppRoot = () => <Text>{JSON.stringify(Constants.expoConfig?.extra)}</Text>

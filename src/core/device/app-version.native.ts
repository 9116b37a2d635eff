import {nativeApplicationVersion} from 'expo-application'

export const appVersion = nativeApplicationVersion ?? process.env.EXPO_PUBLIC_APP_VERSION ?? ''

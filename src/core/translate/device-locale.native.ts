import {getLocales} from 'expo-localization'

export const deviceLocale = () => getLocales()[0]?.languageTag ?? 'en'

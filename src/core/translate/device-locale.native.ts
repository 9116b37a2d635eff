import {getLocales} from 'expo-localization'

export const deviceLocale = () => getLocales()[0]?.languageTag ?? 'en'

/** A phone has no page to mark. */
export const markPageLanguage = (_language: string) => {}

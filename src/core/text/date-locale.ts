import dayjs from 'dayjs'

// Each language of the app is a small file of its own, loaded when it is the device's.
const locales: Record<string, () => Promise<unknown>> = {
  da: () => import('dayjs/locale/da'),
  es: () => import('dayjs/locale/es'),
  et: () => import('dayjs/locale/et'),
  fi: () => import('dayjs/locale/fi'),
  fr: () => import('dayjs/locale/fr'),
  is: () => import('dayjs/locale/is'),
  nl: () => import('dayjs/locale/nl'),
  pt: () => import('dayjs/locale/pt'),
  sv: () => import('dayjs/locale/sv'),
  uk: () => import('dayjs/locale/uk'),
}

/** The language in which every date is written, until the app ends. */
export const setDateLocale = async (language: string) => {
  await locales[language]?.()
  dayjs.locale(language)
}

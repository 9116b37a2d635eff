export const deviceLocale = () => navigator.language

/** For screen readers, which pronounce the page in its language. */
export const markPageLanguage = (language: string) => {
  document.documentElement.lang = language
}

/** Only web pages hand patients over. */
export const readTriageCookie = (): string | undefined => undefined
export const removeTriageCookie = () => {}

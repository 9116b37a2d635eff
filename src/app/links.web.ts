/** The address of the page. */
export const openingLink = async (): Promise<string | null> => window.location.href

/** A browser opens each link in a page of its own. */
export const onLink = (_handler: (link: string) => void) => {}

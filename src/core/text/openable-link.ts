const openable = ['http:', 'https:', 'mailto:', 'tel:']

/** Links come from other people's messages: one with a script in it must never run in the app. */
export const isOpenableLink = (link: string) => {
  try {
    return openable.includes(new URL(link).protocol)
  } catch {
    return false
  }
}

export const assertOpenable = (link: string) => {
  if (!isOpenableLink(link)) throw new Error('This kind of link is not opened')
}

/** However it is written: "HTTPS://" opens a page too. */
export const isWebPage = (link: string) => new URL(link).protocol.startsWith('http')

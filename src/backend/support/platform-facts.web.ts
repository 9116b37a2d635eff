import Bowser from 'bowser'

/** Where the app runs, for the support team to read. */
export const platformFacts = () => {
  const {platform, os, browser} = Bowser.parse(navigator.userAgent)
  const lines = [
    `Platform: ${platform.type ?? ''}`,
    ` OS: ${os.name ?? ''} Version: ${os.version ?? ''}`,
    ` Browser: ${browser.name ?? ''} Version: ${browser.version ?? ''}`,
    '        ',
  ]
  return lines.join('\n')
}

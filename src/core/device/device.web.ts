const {userAgent, maxTouchPoints} = navigator

// An iPad passes itself off as a Mac, but no Mac has a touch screen.
const isIpad = /iPad/.test(userAgent) || (/Macintosh/.test(userAgent) && maxTouchPoints > 1)
const isIos = isIpad || /iPhone|iPod/.test(userAgent)
const isAndroid = /Android/.test(userAgent)
const isTablet = isIpad || (isAndroid && !/Mobile/.test(userAgent))

/** Where the browser runs; all empty on phones. A parsing library would cost the first load 8 KB. */
export const browserFacts = {
  platformType: (isTablet && 'tablet') || (/Mobi/.test(userAgent) ? 'mobile' : 'desktop'),
  osName: (isIos && 'ios') || (isAndroid ? 'android' : ''),
}

const osVersion = /(?:Windows NT|Android|Mac OS X|CPU (?:iPhone )?OS) ([\d._]+)/.exec(
  userAgent,
)?.[1]

export const device = {
  brand: null as string | null,
  modelName: null as string | null,
  modelId: null as string | null,
  osVersion: osVersion?.replaceAll('_', '.') ?? null,
  // A browser has no simulators to tell apart.
  isDevice: true,
}

export const isRooted = async () => false

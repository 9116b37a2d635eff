import Bowser from 'bowser'

const {platform, browser, os} = Bowser.parse(navigator.userAgent)

/** What the browser says of itself, in lower case; all empty on phones. */
export const browserFacts = {
  platformType: (platform.type ?? '').toLowerCase(),
  browserName: (browser.name ?? '').toLowerCase(),
  osName: (os.name ?? '').toLowerCase(),
}

export const device = {
  brand: null as string | null,
  modelName: null as string | null,
  modelId: null as string | null,
  deviceName: null as string | null,
  osVersion: os.version ?? null,
  // A browser has no simulators to tell apart.
  isDevice: true,
}

export const isRooted = async () => false

import {DravonelBlack, DravonelWhite} from './colors'

const toChannels = (colour: string) =>
  [1, 3, 5].map(at => Number.parseInt(colour.slice(at, at + 2), 16))

const toColour = (channels: number[]) =>
  `#${channels.map(value => Math.round(value).toString(16).padStart(2, '0')).join('')}`

const hex = /^#[\da-f]{6}$/i
const rgba = /^rgba?\((\d+),(\d+),(\d+)(?:,([\d.]+))?\)$/i

/** "rgba(176, 0, 32, 1)" as "#b00020", as it looks on white; nothing for what is no colour. */
export const toHex = (value: unknown) => {
  const colour = String(value).replace(/\s/g, '')
  if (hex.test(colour)) return colour
  const [, red, green, blue, opacity = 1] = rgba.exec(colour) ?? []
  if (!red) return
  const onWhite = (channel: unknown) =>
    255 - (255 - Math.min(255, Number(channel))) * Number(opacity)
  return toColour([red, green, blue].map(onWhite))
}

/** From 1 to 21. Text needs 4.5 against its ground. */
const contrastToWhite = (channels: number[]) => {
  const [red = 0, green = 0, blue = 0] = channels.map(value => (value / 255) ** 2.2)
  return 1.05 / (0.2126 * red + 0.7152 * green + 0.0722 * blue + 0.05)
}

// A workspace may choose any colour, a pale yellow too.

/** White where it can be read. On a few tones between pale and dark even the app's own black can't. */
export const textOn = (ground: string) => {
  const contrast = contrastToWhite(toChannels(ground))
  if (contrast >= 4.5) return DravonelWhite
  return contrast < 3.5 ? DravonelBlack : '#000000'
}

/** The colour, darkened as far as it takes to read it on white and on the palest greys. */
export const readableOnWhite = (colour: string) => {
  let channels = toChannels(colour)
  if (contrastToWhite(channels) >= 5.2) return colour
  while (contrastToWhite(channels) < 5.2) channels = channels.map(value => value * 0.95)
  return toColour(channels)
}

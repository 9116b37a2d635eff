import {DravonelBlack, DravonelWhite} from './colors'

const brightness = (colour: string) => {
  const [red = 0, green = 0, blue = 0] = [1, 3, 5].map(
    at => (Number.parseInt(colour.slice(at, at + 2), 16) / 255) ** 2.2,
  )
  return 0.2126 * red + 0.7152 * green + 0.0722 * blue
}

/** Too pale to be read on white, or to carry white text: the contrast is below 3 to 1. */
const isPale = (colour: string) => brightness(colour) > 0.3

// A workspace may choose any colour, a pale yellow too.
export const textOn = (ground: string) => (isPale(ground) ? DravonelBlack : DravonelWhite)
export const readableOnWhite = (colour: string) => (isPale(colour) ? DravonelBlack : colour)

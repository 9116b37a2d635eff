/*
 * Fetches an animation's JSON through a dynamic import, writes the picture addresses into its
 * leading assets and, on Android, adjusts the captions of the clinic page animation. The document
 * is changed in place, and a repeated import yields the same object. That does no harm because
 * each write sets a fixed value instead of adding to the old one.
 */
import {isAndroid} from '@/core/device/platform'
import {logger} from '@/core/logger'
import {getI18nInstance} from '@/core/translate'
import {animationPictures} from './animation-pictures'
import type {LottieDocument} from './lottie-document'

export type AnimationHandle = keyof typeof animationPictures

const clinicPages = {
  en: () => import('@/_assets/animations/lottie/clinic-page.en.json'),
  es: () => import('@/_assets/animations/lottie/clinic-page.es.json'),
  fr: () => import('@/_assets/animations/lottie/clinic-page.fr.json'),
  pt: () => import('@/_assets/animations/lottie/clinic-page.pt.json'),
}

const load = (handle: AnimationHandle, language: string) => {
  if (handle === 'onboarding-video') {
    return import('@/_assets/animations/lottie/onboarding-video.json')
  }
  // A language without its own entry gets English: `sv` does, and so would a tag with a region
  // such as `pt-BR`, since the key must match exactly.
  return (clinicPages[language as keyof typeof clinicPages] ?? clinicPages.en)()
}

/** Android's player sets text lower and wider apart than the others, so the captions would leave their bubbles. */
export const moveCaptionsForAndroid = ({assets}: LottieDocument) => {
  // Assets 0 and 1 are the pictures, so the captions are assets 2 to 5, each in the first layer of
  // its asset.
  const captions = assets.slice(2, 6).map(({layers}) => layers?.[0])
  const [first, , , fourth] = captions
  if (first?.ks) first.ks.p.k = [637.5, 1450, 0]
  if (fourth?.ks) fourth.ks.p.k = [647.5, 1125, 0]
  const looks = captions.map(caption => caption?.t?.d.k[0]?.s)
  for (const look of looks) if (look) look.lh = 20
  if (!looks.every(Boolean)) {
    logger.info(
      '"Onboarding Clinic Animation" Android overwrites have failed, maybe the animation file has changed?',
    )
  }
}

/** The animation in the person's language, with its pictures. Each is fetched when it is first shown. */
export const getLottieAnimationCode = async (
  handle: AnimationHandle,
  language = getI18nInstance()?.language ?? 'en',
) => {
  const {default: code} = (await load(handle, language)) as unknown as {default: LottieDocument}
  animationPictures[handle].forEach((picture, index) => {
    // A picture without a matching asset is written into a throwaway object, so a shorter document
    // doesn't throw here.
    Object.assign(code.assets[index] ?? {}, picture)
  })
  if (isAndroid && handle === 'onboarding-clinic-page') moveCaptionsForAndroid(code)
  return code
}

/*
 * Lists the bundled pictures of each animation in the order of the document's assets: the loader
 * writes the entry at index 0 into asset 0 and index 1 into asset 1, so swapping two entries swaps
 * the pictures on screen.
 */
import clinicProfile from '@/_assets/animations/lottie/images/onboarding_clinic_page_img_0.jpg'
import clinicCover from '@/_assets/animations/lottie/images/onboarding_clinic_page_img_1.jpg'
import videoFirst from '@/_assets/animations/lottie/images/onboarding_video_img_0.jpg'
import videoSecond from '@/_assets/animations/lottie/images/onboarding_video_img_1.jpg'

const toReference = (picture: typeof clinicCover) => ({u: '', p: String(picture)})

/** Where an animation's pictures are. */
export const animationPictures = {
  'onboarding-clinic-page': [clinicProfile, clinicCover].map(toReference),
  'onboarding-video': [videoFirst, videoSecond].map(toReference),
}

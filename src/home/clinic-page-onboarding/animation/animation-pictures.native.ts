const toReference = (file: string) => ({u: 'images/', p: file})

/** Where an animation's pictures are: phone/with-animation-pictures.js puts them into the apps. */
export const animationPictures = {
  'onboarding-clinic-page': [
    'onboarding_clinic_page_img_0.jpg',
    'onboarding_clinic_page_img_1.jpg',
  ].map(toReference),
  'onboarding-video': ['onboarding_video_img_0.jpg', 'onboarding_video_img_1.jpg'].map(toReference),
}

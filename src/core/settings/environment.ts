import {logger} from '@/core/logger'
import linkHosts from './link-hosts.json'
// The page asks for them, too, before the app has loaded (scripts/build-web.mjs).
import textAddresses from './text-addresses.json'

type EnvironmentName = 'production' | 'staging' | 'development'

// In the browser the local backend also serves the app. A phone needs the address of the computer it runs on.
// Builds for the servers know nothing of it.
const localBackend =
  process.env.EXPO_PUBLIC_ZUVO_ENV === 'development'
    ? process.env.EXPO_PUBLIC_LOCAL_BACKEND ||
      globalThis.location?.origin ||
      'http://localhost:8080'
    : ''

const recaptcha = 'Bn5rKd2WyHt8MqVx3JpLc6ZsFg9RuTe1NaXo7YwE'
const testVideoRecaptcha = 'Jm3tWq8RyEv5PkLz2HcNa7UbGs9DfXo4TiMh6QeC'

// The project of the push service, with the public half of the key that signs messages to browsers.
const pushProject = {
  apiKey: 'Ex4mPl3-ApiKey-Lb7RtYw2QnMz9Kd5VsHc8JfGu',
  projectId: 'zuvo-example',
  messagingSenderId: '100000000000',
  appId: '1:100000000000:web:0000000000000000000000',
  vapidKey:
    'BExampleExampleExampleExampleExampleExampleExampleExampleExampleExampleExampleExampleEx',
}

// The key comes from the build's own settings, not from here (see metro.config.js).
const stockPhotoKey = process.env.EXPO_PUBLIC_STOCK_PHOTO_KEY ?? ''
const photoService = {address: 'https://photos.zuvo.example', key: stockPhotoKey}

/** Every address and key of a server. A deployment fills in its own in place of the `.example` ones. */
const environments = {
  production: {
    api: 'https://api.zuvo.example',
    chatGroups: 'https://chat-groups.zuvo.example',
    onboarding: 'https://onboarding.zuvo.example',
    translations: textAddresses.production,
    pdf: 'https://pdf.zuvo.example',
    meetingHostname: linkHosts.meetings.production,
    digitalClinicHostUrl: 'https://clinic.zuvo.example',
    strapiApi: 'https://content.zuvo.example',
    adminTool: 'https://admin.zuvo.example',
    videoService: 'vonage' as const,
    vonageKey: '39170526',
    videoRecaptchaSiteKey: 'Qw7hZp2KxRm9TbVc4NdY8sGj3LfUe6HoXa1MiBnP',
    recaptchaSiteKey: recaptcha,
    botCheck: 'recaptcha' as const,
    stockPhotos: photoService,
    pushProject,
  },
  staging: {
    api: 'https://api.staging.zuvo.example',
    chatGroups: 'https://chat-groups.staging.zuvo.example',
    onboarding: 'https://onboarding.staging.zuvo.example',
    translations: textAddresses.staging,
    pdf: 'https://pdf.staging.zuvo.example',
    meetingHostname: linkHosts.meetings.staging,
    digitalClinicHostUrl: 'https://clinic.staging.zuvo.example',
    strapiApi: 'https://content.staging.zuvo.example',
    adminTool: 'https://admin.staging.zuvo.example',
    videoService: 'vonage' as const,
    vonageKey: '52913730',
    videoRecaptchaSiteKey: testVideoRecaptcha,
    recaptchaSiteKey: recaptcha,
    botCheck: 'recaptcha' as const,
    stockPhotos: photoService,
    pushProject,
  },
  development: {
    api: localBackend,
    chatGroups: localBackend,
    onboarding: localBackend,
    translations: `${localBackend}${textAddresses.development}`,
    pdf: localBackend,
    meetingHostname: localBackend.replace(/^https?:\/\//, ''),
    digitalClinicHostUrl: `${localBackend}/clinic`,
    strapiApi: `${localBackend}/content`,
    adminTool: 'http://localhost:3005',
    // Browsers call each other directly.
    videoService: 'none' as const,
    vonageKey: '61394207',
    videoRecaptchaSiteKey: testVideoRecaptcha,
    recaptchaSiteKey: recaptcha,
    botCheck: 'none' as const,
    stockPhotos: {address: `${localBackend}/photos`, key: stockPhotoKey},
    // The local backend sends its messages itself.
    pushProject: undefined,
  },
}
type Column = keyof typeof environments.production

/** Fixed when the app is built (see metro.config.js). */
const environment = (process.env.EXPO_PUBLIC_ZUVO_ENV || 'production') as EnvironmentName

export const getEnvironment = () => environment

const column =
  <Name extends Column>(name: Name) =>
  (environment: EnvironmentName = getEnvironment()) =>
    environments[environment][name]

export const apiEndpoint = column('api')
export const chatGroupsEndpoint = column('chatGroups')
export const onboardingEndpoint = column('onboarding')
export const translationsEndpoint = column('translations')
export const pdfEndpoint = column('pdf')
export const meetingHostname = column('meetingHostname')
export const digitalClinicHostUrl = column('digitalClinicHostUrl')
export const strapiApi = column('strapiApi')
export const adminTool = column('adminTool')
export const videoService = column('videoService')
export const vonageKey = column('vonageKey')
export const videoRecaptchaSiteKey = column('videoRecaptchaSiteKey')
export const recaptchaSiteKey = column('recaptchaSiteKey')
export const botCheck = column('botCheck')
export const stockPhotos = column('stockPhotos')
export const getPushProject = column('pushProject')

export const disableTracking = process.env.EXPO_PUBLIC_DISABLE_TRACKING === 'true'

logger.info(`Endpoints for ${getEnvironment()} loaded`)

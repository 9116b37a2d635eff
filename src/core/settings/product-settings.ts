// Addresses of the product that are the same in every build environment. A deployment fills in its own.

// Phones must know them before they open the app, too (app.config.ts).
import linkHostNames from './link-hosts.json'

/** Links to these hosts open the app on phones: the web app, its second host and the short links. */
export const linkHosts = linkHostNames.app

/** Old links to posts still lead here. */
export const formerDomain = 'dravonel.example'

export const IOS_APPSTORE_APP_URL = 'https://apps.store.example/ios/zuvo'
export const ANDROID_PLAYSTORE_APP_URL = 'https://apps.store.example/android/zuvo'

/** Whether the installed version should be updated. */
export const ZUVO_LATEST_VERSION_URL_IOS = 'https://static.zuvo.example/shouldUpdate.json'
export const ZUVO_LATEST_VERSION_URL_ANDROID =
  'https://static.zuvo.example/shouldUpdateAndroid.json'

/** The booking web app under each parent domain that this web app is served from; the first is the main one. */
export const bookingApps: Record<string, string> = {
  'zuvo.example': 'https://booking.zuvo.example',
  'zuvo-staging.example': 'https://booking.zuvo-staging.example',
  'zuvo-health.example': 'https://booking.zuvo-health.example',
}
export const localBookingApp = 'http://localhost:3000'

/** Where WhatsApp opens a chat with a text in it: on computers, and on phones. */
export const WHATSAPP_WEB_HOST = 'web.whatsapp.com'
export const WHATSAPP_CHAT_HOST = 'wa.me'

/** Where Facebook takes a link to share. */
export const FACEBOOK_HOST = 'www.facebook.com'

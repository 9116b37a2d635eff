export const appVersion = process.env.EXPO_PUBLIC_APP_VERSION ?? ''

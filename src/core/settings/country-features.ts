/** Features that are on in some countries only. */
const countries = {
  individualsSkipSettingNameEmail: ['BR'],
  meetingsOnboarding: ['BR'],
  showUnreadForHome: ['BR'],
  selfSignup: [] as string[],
}

type Feature = keyof typeof countries

export const isFeatureEnabled = (feature: Feature, countryCode: string | undefined) =>
  countries[feature].includes(countryCode ?? '')

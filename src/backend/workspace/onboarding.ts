import {type OnboardCareGiverRequest, OnboardingApi} from '@/api-clients/onboarding'
import {onboardingEndpoint} from '@/core/settings/environment'

const onboardingApi = new OnboardingApi({basePath: `${onboardingEndpoint()}/v1`})

/** Registers a professional, who then has a few minutes to log in without a code. */
export const onboardCareGiver = (professional: Omit<OnboardCareGiverRequest, 'version'>) =>
  onboardingApi.onboardCareGiver({onboardCareGiverRequest: {...professional, version: 'v2'}})

import {PARAMETER_INSIDE_ONBOARDING_FLOW} from '@/core/settings/constants'
import {parseBooleanParameterValue} from '@/navigation/linking'

/** Tells the next screen whether it belongs to the guided first steps. */
export const onboardingParameter = (isInside: boolean) => ({
  [PARAMETER_INSIDE_ONBOARDING_FLOW]: isInside,
})

/** After a reload the parameter comes from the browser's address, as text. */
export const isInsideOnboardingFlow = ({params}: {params?: object}) => {
  const value = (params as Record<string, unknown> | undefined)?.[PARAMETER_INSIDE_ONBOARDING_FLOW]
  return parseBooleanParameterValue(String(value))
}

/*
 * Joins the state from `useFillDetails` to the parts of the screen and keeps none itself. The
 * hook's step opens one body of the list, and its details go down to the fields. Edits, the chosen
 * picture and presses of "Next" and back return through its callbacks.
 */
import {FormView} from '@/components/form-view'
import {LoadingModal} from '@/components/loading'
import {SYSTEM_MESSAGE_ONBOARDING_DETAILS_GENERIC_ERROR} from '@/core/settings/system-message-keys'
import {type TextKey, useTranslate} from '@/core/translate'
import type {ScreenProps} from '@/navigation/types'
import {ExpanderList} from './ExpanderList'
import {PersonalDetails} from './PersonalDetails'
import {ProfessionalDetails} from './ProfessionalDetails'
import {ProfileImage} from './ProfileImage'
import {useFillDetails} from './useFillDetails'
import {WizardScreen} from './WizardScreen'

/**
 * The codes that concern the picture. They choose the banner's text and also mark the picture as
 * failed.
 */
const imageErrors: Record<string, TextKey> = {
  'profile-image-size-exceeded': 'REPRESENTATIVES_ONBOARDING_PROFILE_IMAGE_SIZE_EXCEEDED',
  'profile-image-generic': 'REPRESENTATIVES_ONBOARDING_PROFILE_IMAGE_ERROR',
}

/** Fills in the profile of a new professional and of the workspace, in three steps. */
export function FillDetails({navigation}: ScreenProps) {
  const translate = useTranslate()
  // Whatever isn't taken out here goes on to the first two steps as `stepProps`, so a value meant
  // for their fields must stay in the rest.
  const {step, isLoading, isNextEnabled, onBack, onProfileImageSelected, ...stepProps} =
    useFillDetails(navigation)
  const {details, error = '', onNext} = stepProps
  // With 'profile-image-size-exceeded' the banner gets the text about the size. With
  // 'email-in-use' this is undefined: the picture stays unmarked, the banner's text is the general
  // one, and the email field shows its own message.
  const imageError = imageErrors[error]

  return (
    <>
      <LoadingModal loading={isLoading} />
      <WizardScreen
        onBack={onBack}
        onNext={onNext}
        isNextEnabled={isNextEnabled}
        banners={[
          {
            messageKey: SYSTEM_MESSAGE_ONBOARDING_DETAILS_GENERIC_ERROR,
            text: imageError ?? 'REPRESENTATIVES_ONBOARDING_GENERIC_ERROR',
            look: 'error',
          },
        ]}
      >
        <FormView.Title>
          {translate('REPRESENTATIVES_ONBOARDING_FILL_DETAILS_TITLE')}
        </FormView.Title>
        <ExpanderList
          activeIndex={step}
          items={[
            {
              title: translate('REPRESENTATIVES_ONBOARDING_PERSONAL_DETAILS_TITLE'),
              body: <PersonalDetails {...stepProps} />,
            },
            {
              title: translate('REPRESENTATIVES_ONBOARDING_PROFESSIONAL_DETAILS_TITLE'),
              body: <ProfessionalDetails {...stepProps} />,
            },
            {
              title: translate('REPRESENTATIVES_ONBOARDING_PROFILE_IMAGE_TITLE'),
              body: (
                <ProfileImage
                  address={details.profileImageUrl}
                  hasFailed={Boolean(imageError)}
                  onSelected={onProfileImageSelected}
                />
              ),
            },
          ]}
        />
      </WizardScreen>
    </>
  )
}

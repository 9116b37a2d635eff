/*
 * Lays out the editor for the clinic page's pictures and services, while `useEdit` supplies the
 * values and handlers. The set of error codes from that hook is read in three places: it picks the
 * banner's text, marks the failed pictures in `PagePictures` and puts a message at the services
 * field. One failed attempt can therefore show up in several spots at once.
 */
import {ScrollView, StyleSheet, View} from 'react-native'

import {
  EducationalText,
  EducationalTextDirection,
  EducationalTextTheme,
} from '@/components/EducationalText'
import {FormView} from '@/components/form-view'
import {LoadingModal} from '@/components/loading'
import {Banners, errorBanner} from '@/components/overlays/Banners'
import {isWeb} from '@/core/device/platform'
import {SYSTEM_MESSAGE_EDIT_CLINIC_PAGE_ERROR} from '@/core/settings/system-message-keys'
import type {TextKey} from '@/core/translate'
import type {ScreenProps} from '@/navigation/types'
import {PagePictures} from './PagePictures'
import {StepBar, StepNumber} from './StepBar'
import {ErrorCode} from './save-page'
import {useEdit} from './useEdit'

/** The first row that applies is shown. */
const errorTexts: [ErrorCode, TextKey][] = [
  [ErrorCode.MANDATORY_PROFILE_IMAGE_MISSING, 'CLINIC_PAGE_EDIT_ERROR_MANDATORY'],
  [ErrorCode.MANDATORY_SERVICES_MISSING, 'CLINIC_PAGE_EDIT_ERROR_MANDATORY'],
  [ErrorCode.UPDATE_BANNER_IMAGE_ERROR, 'CLINIC_PAGE_EDIT_ERROR_BANNER_IMAGE'],
  [ErrorCode.UPDATE_BANNER_IMAGE_SIZE_EXCEEDED, 'CLINIC_PAGE_EDIT_BANNER_IMAGE_SIZE_EXCEEDED'],
  [ErrorCode.UPDATE_PROFILE_IMAGE_ERROR, 'CLINIC_PAGE_EDIT_ERROR_PROFILE_IMAGE'],
  [ErrorCode.UPDATE_PROFILE_IMAGE_SIZE_EXCEEDED, 'CLINIC_PAGE_EDIT_PROFILE_IMAGE_SIZE_EXCEEDED'],
]

/** Changes the pictures and services on the clinic's public page. */
export function Edit(props: ScreenProps) {
  const {translate, errors, ...edit} = useEdit(props)
  // The order of the rows decides, not the order in which errors were added: with both a profile
  // and a banner upload error, the banner's text is shown. When no row matches, the empty array
  // leaves `errorText` undefined and the generic text takes its place.
  const [, errorText = 'CLINIC_PAGE_EDIT_GENERIC_ERROR'] =
    errorTexts.find(([code]) => errors.has(code)) ?? []
  // The bar is built once and placed in one of two spots. In browsers it scrolls with the form; on
  // phones it stands below the scroll view and is taken away while the services field has focus,
  // which leaves more room for typing.
  const bar = (
    <StepBar title={translate('GENERIC_NEXT')} onSubmit={edit.handleNext}>
      <StepNumber step={1} total={edit.totalSteps} />
    </StepBar>
  )

  // `keyboardShouldPersistTaps="handled"` lets a tap on a control inside the scroll view take
  // effect while the keyboard is open, instead of merely closing it. The sample services come as
  // one translated text parted by `|`; filtering drops empty pieces, so an empty translation gives
  // no samples instead of one blank tag.
  return (
    <FormView>
      <FormView.Header
        title={translate('CLINIC_PAGE_EDIT_TITLE')}
        leftTitle={edit.canCancel ? translate('GENERIC_CANCEL') : undefined}
        onBack={edit.handleBack}
        showBottomBorder={false}
      />
      <Banners items={[errorBanner(SYSTEM_MESSAGE_EDIT_CLINIC_PAGE_ERROR, errorText)]} />
      <LoadingModal loading={edit.loading} />
      <ScrollView keyboardShouldPersistTaps="handled">
        <PagePictures
          profileImageUrl={edit.profileImageUrl}
          bannerImageUrl={edit.bannerImageUrl}
          errors={errors}
          onProfileImagePress={edit.handleProfileImagePress}
          onBannerImagePress={edit.handleBannerImagePress}
        />
        <View style={styles.form}>
          <FormView.TagInput
            noTopMargin
            label={translate('CLINIC_PAGE_EDIT_SERVICES_LABEL')}
            placeholder={translate('CLINIC_PAGE_EDIT_SERVICES_PLACEHOLDER')}
            initialTags={edit.services}
            sampleTags={translate('CLINIC_PAGE_EDIT_SERVICES_SAMPLE').split('|').filter(Boolean)}
            error={
              errors.has(ErrorCode.MANDATORY_SERVICES_MISSING)
                ? translate('CLINIC_PAGE_EDIT_SERVICES_ERROR_MANDATORY')
                : undefined
            }
            textInputRef={edit.tagInputRef}
            onTagsChange={edit.handleTagsChange}
            onTextChange={edit.handleServiceTyped}
            onFocus={edit.handleTagInputFocus}
            onBlur={edit.handleTagInputBlur}
          />
          <EducationalText
            text={translate('EDUCATIONAL_TEXT_EDIT_CLINIC_PAGE')}
            theme={EducationalTextTheme.LightBackground}
            direction={EducationalTextDirection.UpArrow}
          />
          {isWeb && bar}
        </View>
      </ScrollView>
      {!isWeb && !edit.isTagInputFocused && bar}
    </FormView>
  )
}

const styles = StyleSheet.create({
  // The fields' own side margins leave 440 of it.
  form: {width: '100%', maxWidth: 480, alignSelf: 'center', gap: 8, paddingBottom: 24},
})

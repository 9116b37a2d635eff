import {TextPage, TextPageField} from '@/care/TextPage'
import {FormView} from '@/components/form-view'
import {changedBanner, errorBanner} from '@/components/overlays/Banners'
import {
  SYSTEM_MESSAGE_WELCOME_MESSAGE_UPDATE_FAILED,
  SYSTEM_MESSAGE_WELCOME_MESSAGE_UPDATED,
} from '@/core/settings/system-message-keys'
import {useTranslate} from '@/core/translate'
import type {ScreenProps} from '@/navigation/types'
import {useEditWelcomeMessage} from './useEditWelcomeMessage'

/** What new patients of the workspace read first. */
export function EditWelcomeMessage(props: ScreenProps) {
  const translate = useTranslate()
  const {welcomeMessage, onWelcomeMessageChange, onCancel, onSave, saveEnabled, saving} =
    useEditWelcomeMessage(props)

  return (
    <FormView>
      <FormView.SubmitHeader
        title={translate('EDIT_WELCOME_MESSAGE_TITLE')}
        cancelTitle={translate('GENERIC_CANCEL')}
        onCancel={onCancel}
        submitTitle={translate('GENERIC_SAVE')}
        submitDisabled={!saveEnabled}
        onSubmit={onSave}
      />
      <TextPage
        isBusy={saving}
        banners={[
          changedBanner,
          {
            ...errorBanner(
              SYSTEM_MESSAGE_WELCOME_MESSAGE_UPDATE_FAILED,
              'EDIT_WELCOME_MESSAGE_UPDATE_ERROR',
            ),
            dissolveAfter: 2_000,
          },
          {
            messageKey: SYSTEM_MESSAGE_WELCOME_MESSAGE_UPDATED,
            text: 'EDIT_WELCOME_MESSAGE_UPDATE_SUCCESS',
            look: 'info',
          },
        ]}
      >
        <TextPageField
          placeholder={translate('EDIT_WELCOME_MESSAGE_TITLE')}
          value={welcomeMessage}
          onChangeText={onWelcomeMessageChange}
          editable={!saving}
        />
      </TextPage>
    </FormView>
  )
}

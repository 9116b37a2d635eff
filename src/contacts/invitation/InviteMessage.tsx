import {StyleSheet} from 'react-native'

import {Button} from '@/components/controls/Button'
import {FormattedText} from '@/components/FormattedText'
import {FormView} from '@/components/form-view'
import {LoadingModal} from '@/components/loading'
import {Banners, errorBanner} from '@/components/overlays/Banners'
import {isWeb} from '@/core/device/platform'
import {SYSTEM_MESSAGE_APPOINTMENT_INVITE_INVITE_MESSAGE_ERROR} from '@/core/settings/system-message-keys'
import {formatPhoneNumber} from '@/core/text/phone-numbers'
import {readableOnWhite} from '@/core/theme/contrast'
import {useTheme} from '@/core/theme/ThemeProvider'
import {safelyGoBack} from '@/navigation/navigation'
import type {InvitationScreenProps} from './useInvitation'
import {useInviteMessage} from './useInviteMessage'

/** Here a professional writes what invited patients read first. */
export function InviteMessage(props: InvitationScreenProps) {
  const {translate, phoneNumber, message, loading, ...form} = useInviteMessage(props)
  const {PrimaryColor} = useTheme()
  const fullName = formatPhoneNumber(phoneNumber)

  return (
    <FormView>
      <FormView.Header
        title={translate('SCREEN_CUSTOM_INVITE_MESSAGE_HEADER')}
        onBack={() => safelyGoBack(props.navigation)}
      />
      <Banners items={[errorBanner(SYSTEM_MESSAGE_APPOINTMENT_INVITE_INVITE_MESSAGE_ERROR)]} />
      <LoadingModal loading={loading} />
      <FormView.ContentWithAction
        action={
          <Button
            text={translate('SCREEN_CUSTOM_INVITE_MESSAGE_BUTTON_NEXT')}
            buttonStyle="primary-color"
            size="large"
            wideButton
            disabled={!form.enableNext}
            onPress={form.handleNextClick}
          />
        }
      >
        <FormView.Title>
          <FormattedText
            text={translate('SCREEN_CUSTOM_INVITE_MESSAGE_TITLE', {fullName})}
            formatMap={{marked: {style: {color: readableOnWhite(PrimaryColor)}}}}
          />
        </FormView.Title>
        <FormView.Description>
          {translate('SCREEN_CUSTOM_INVITE_MESSAGE_SUBTITLE')}
        </FormView.Description>
        <FormView.TextInput
          multiline
          label={translate('SCREEN_CUSTOM_INVITE_MESSAGE_INPUT_LABEL')}
          placeholder={translate('ADD_POST_BODY_TEXT_INPUT_PLACEHOLDER')}
          value={message}
          onChangeText={form.handleMessageChange}
          editable={!loading}
          textInputStyle={styles.message}
        />
      </FormView.ContentWithAction>
    </FormView>
  )
}

const styles = StyleSheet.create({message: {minHeight: isWeb ? 160 : 92}})

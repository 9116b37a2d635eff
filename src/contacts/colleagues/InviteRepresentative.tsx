import {StyleSheet, View} from 'react-native'

import {FormView} from '@/components/form-view'
import {LoadingModal} from '@/components/loading'
import {useTranslate} from '@/core/translate'
import type {ScreenProps} from '@/navigation/types'
import {useInviteRepresentative} from './useInviteRepresentative'

/** Invites a colleague by phone number. */
export function InviteRepresentative({navigation}: ScreenProps) {
  const {inputType, error, ...invitation} = useInviteRepresentative(navigation)
  const translate = useTranslate()
  return (
    <FormView>
      <FormView.SubmitHeader
        title={translate('INVITE_REPRESENTATIVE_TITLE')}
        cancelTitle={translate('GENERIC_CANCEL')}
        onCancel={invitation.onCancel}
        submitTitle={translate('INVITE_REPRESENTATIVE_BUTTON_TITLE')}
        submitDisabled={!invitation.canSend}
        onSubmit={invitation.onSend}
      />
      <FormView.ScrollContent keyboardShouldPersistTaps="handled">
        <FormView.Title>
          {translate('INVITE_REPRESENTATIVE_SUBTITLE', {workspace: invitation.workspace})}
        </FormView.Title>
        <View style={styles.space} />
        <FormView.PhoneNumberInput
          inputType={inputType}
          autofocus
          country={invitation.country}
          onChangeCountry={invitation.onChangeCountry}
          callingCode={invitation.callingCode}
          placeholder={translate('PHONE_AUTH_PHONE_NUMBER_TEXT_INPUT_PLACEHOLDER')}
          value={invitation.phoneNumberOrEmail}
          onChangeText={invitation.onChangePhoneNumber}
          onKeyPress={invitation.onKeyPress}
          editable={!invitation.isSending}
          error={error && translate(error)}
          info={error ? undefined : translate('INVITE_REPRESENTATIVE_INFO_TEXT')}
        />
      </FormView.ScrollContent>
      <LoadingModal loading={invitation.isSending} />
    </FormView>
  )
}

const styles = StyleSheet.create({space: {height: 24}})

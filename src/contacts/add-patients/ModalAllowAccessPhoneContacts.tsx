import {StyleSheet, View} from 'react-native'
import {useDispatch} from 'react-redux'
import contactsPermission from '@/_assets/images/contacts-permission.svg'
import type {ActionModalProps, ActionModals} from '@/components/action-modal/action-modal-props'
import {Button} from '@/components/controls/Button'
import {Picture} from '@/components/pictures/Picture'
import {SensitiveText} from '@/components/SensitiveText'
import {useTranslate} from '@/core/translate'
import {
  REPRESENTATIVE_MEETINGS_ADD_BY_PHONE_NUMBER,
  REPRESENTATIVES_ADD_INDIVIDUAL_PHONE,
} from '@/navigation/route-names'
import {hideActionModal} from '@/state/action-modal'
import {ContactsModalStyle as styles} from './ContactsModalStyle'

/** The phone keeps its address book closed: how to open it, or to do without. */
export function ModalAllowAccessPhoneContacts({
  params: {navigation, addToMeeting},
}: ActionModalProps<ActionModals['AllowAccessPhoneContacts']>) {
  const dispatch = useDispatch()
  const translate = useTranslate()

  const addManually = () => {
    dispatch(hideActionModal())
    if (addToMeeting) navigation.replace(REPRESENTATIVE_MEETINGS_ADD_BY_PHONE_NUMBER)
    else navigation.navigate(REPRESENTATIVES_ADD_INDIVIDUAL_PHONE)
  }

  return (
    <View style={styles.content}>
      <SensitiveText role="heading" style={styles.title}>
        {translate('MODAL_ALLOW_ACCESS_TO_PHONE_CONTACTS_TITLE')}
      </SensitiveText>
      <Picture source={contactsPermission} style={ownStyles.picture} />
      <SensitiveText style={styles.body}>
        {translate('MODAL_ALLOW_ACCESS_TO_PHONE_CONTACTS_BODY_LINE_1')}
      </SensitiveText>
      <SensitiveText style={styles.body}>
        {translate('MODAL_ALLOW_ACCESS_TO_PHONE_CONTACTS_BODY_LINE_2')}
      </SensitiveText>
      <View style={styles.button}>
        <Button
          text={translate('MODAL_ALLOW_ACCESS_TO_PHONE_CONTACTS_MANUALLY_BUTTON')}
          buttonStyle="secondary-white"
          size="large"
          wideButton
          onPress={addManually}
        />
      </View>
    </View>
  )
}

const ownStyles = StyleSheet.create({
  picture: {width: '100%', maxWidth: 369, aspectRatio: 369 / 240},
})

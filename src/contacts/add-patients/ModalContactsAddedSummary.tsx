import {StyleSheet, View} from 'react-native'
import contactsAdded from '@/_assets/images/contacts-added.svg'
import type {ActionModalProps, ActionModals} from '@/components/action-modal/action-modal-props'
import {Button} from '@/components/controls/Button'
import {Picture} from '@/components/pictures/Picture'
import {SensitiveText} from '@/components/SensitiveText'
import {useTranslate} from '@/core/translate'
import {ContactsModalStyle as styles} from './ContactsModalStyle'

/** How many people from the address book are patients now. They still have to be invited. */
export function ModalContactsAddedSummary({
  params,
  onResponse,
}: ActionModalProps<ActionModals['ContactAddedSummary']>) {
  const translate = useTranslate()

  return (
    <View style={styles.content}>
      <Picture source={contactsAdded} style={ownStyles.picture} />
      <SensitiveText role="heading" style={styles.title}>
        👍 {params.title}
      </SensitiveText>
      <SensitiveText style={styles.body}>
        {translate('MODAL_CONTACTS_ADDED_SUMMARY_LINE_2')}
      </SensitiveText>
      <View style={styles.button}>
        <Button
          text={translate('MODAL_CONTACTS_ADDED_SUMMARY_BUTTON')}
          buttonStyle="primary-color"
          size="large"
          wideButton
          onPress={onResponse}
        />
      </View>
    </View>
  )
}

const ownStyles = StyleSheet.create({
  picture: {width: '100%', maxWidth: 368, aspectRatio: 368 / 190},
})

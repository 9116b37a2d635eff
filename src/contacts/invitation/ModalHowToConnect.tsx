/*
 * Dialog with the ways on for one patient: an appointment, a chat or deletion. It does the layout
 * only; useHowToConnect gets the patient and `onResponse`, and gives back a handler for each
 * button and the flag that shows the loading modal.
 */
import CalendarPlus from 'lucide-react-native/icons/calendar-plus'
import MessageCircle from 'lucide-react-native/icons/message-circle'
import {StyleSheet, View} from 'react-native'

import type {ActionModalProps, ActionModals} from '@/components/action-modal/action-modal-props'
import {Button} from '@/components/controls/Button'
import {FormattedText} from '@/components/FormattedText'
import {LoadingModal} from '@/components/loading'
import {ActionButton} from '@/contacts/ActionButton'
import {getContactName} from '@/core/text/person-names'
import {DravonelBlack} from '@/core/theme/colors'
import {readableOnWhite} from '@/core/theme/contrast'
import {useTheme} from '@/core/theme/ThemeProvider'
import {DialogTitle} from '@/core/theme/text'
import {useTranslate} from '@/core/translate'
import {useHowToConnect} from './useHowToConnect'

/** What to do with a patient who hasn't been invited yet. */
export function ModalHowToConnect({
  params,
  onResponse,
}: ActionModalProps<ActionModals['HowToConnect']>) {
  const individual = params.individual
  const translate = useTranslate()
  const {PrimaryColor} = useTheme()
  // `onResponse` goes to the hook and to no button, so whatever answer the dialog gives comes from
  // these handlers.
  const {isLoading, handleAppointmentClick, handleChatClick, handleDeleteClick} = useHowToConnect({
    individual,
    onResponse,
  })
  // `translate` comes after the spread, so no field of the individual can take its place. The
  // lower-case `fullname` matters too: the shorthand in the title makes it the key that the
  // translation gets.
  const {fullName: fullname} = getContactName({...individual, translate})

  return (
    <View style={styles.content}>
      <FormattedText
        text={translate('MODAL_HOW_TO_CONNECT_TITLE_FORMATTED', {fullname})}
        formatMap={{marked: {style: {color: readableOnWhite(PrimaryColor)}}}}
        style={styles.title}
      />
      <ActionButton
        icon={CalendarPlus}
        title={translate('MODAL_HOW_TO_CONNECT_BUTTON_1_TITLE')}
        description={translate('MODAL_HOW_TO_CONNECT_BUTTON_1_DESCRIPTION')}
        onPress={handleAppointmentClick}
      />
      <ActionButton
        icon={MessageCircle}
        title={translate('MODAL_HOW_TO_CONNECT_BUTTON_2_TITLE')}
        description={translate('MODAL_HOW_TO_CONNECT_BUTTON_2_DESCRIPTION')}
        onPress={handleChatClick}
      />
      <View style={styles.remove}>
        <Button
          text={translate('MODAL_HOW_TO_CONNECT_DELETE_BUTTON_TITLE')}
          buttonStyle="secondary-red-on-white"
          size="medium"
          wideButton
          onPress={handleDeleteClick}
        />
      </View>
      <LoadingModal loading={isLoading} />
    </View>
  )
}

/**
 * The content fills the width up to 520 and is centred beyond that. In `title`, the order decides:
 * colour and alignment stand after DialogTitle and win over it, whereas margin and padding stand
 * before it and would give way to its own.
 */
const styles = StyleSheet.create({
  content: {alignSelf: 'center', width: '100%', maxWidth: 520, gap: 12, paddingHorizontal: 20},
  title: {
    marginBottom: 12,
    paddingHorizontal: 20,
    ...DialogTitle,
    color: DravonelBlack,
    textAlign: 'center',
  },
  remove: {marginTop: 12},
})

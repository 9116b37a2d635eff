/*
 * Shows system message banners between a header and some content. Banners that stay are triggered
 * through the store on mount, the other two by a button each. Every trigger sends only a message
 * key; the text, look and behaviour come from the matching entry in the banner table.
 */
import {useEffect} from 'react'
import {StyleSheet, Text, View} from 'react-native'
import {useDispatch} from 'react-redux'
import {Button} from '@/components/controls/Button'
import {Header, ThemedBackIcon} from '@/components/Header'
import {type Banner, Banners} from '@/components/overlays/Banners'
import {noOps} from '@/core/async/do-nothing'
import {BodyText} from '@/core/theme/text'
import {showSystemMessage} from '@/state/system-message'

/**
 * The messageKey is what links an entry to a dispatch, so renaming one here means changing the
 * button that sends it too. The facts passed to Banners offer a firstName for the texts.
 */
const banners: Banner[] = [
  {messageKey: 'copied', text: 'SYSTEM_MESSAGE_SCHEDULED_MEETINGS_LINK_COPIED'},
  {messageKey: 'failed', text: 'SYSTEM_MESSAGE_BROADCAST_ERROR', look: 'error'},
  {
    messageKey: 'accepted',
    text: 'FORCE_PATIENT_MEETING_CONFIRMATION_ACCEPTED_BANNER',
    look: 'info',
    stays: true,
    dismissable: true,
  },
  {
    messageKey: 'never-logged-in',
    text: 'PATIENT_CHAT_NEVER_LOGGED_IN_MESSAGE_AAPPAA',
    look: 'warning',
    stays: true,
    dismissable: true,
    onPressLink: noOps,
  },
]

export default function Messages() {
  const dispatch = useDispatch()
  useEffect(() => {
    // Skips "copied" and "failed", which have no stays flag, and shows "accepted" and then
    // "never-logged-in".
    for (const {messageKey, stays} of banners) if (stays) dispatch(showSystemMessage(messageKey))
  }, [dispatch])

  return (
    <View style={styles.page}>
      <Header title="Notifications" leftIcon={ThemedBackIcon} leftOnPress={noOps} />
      <Banners items={banners} facts={{firstName: 'Elsa'}} />
      <View style={styles.buttons}>
        <Button
          text="Success"
          size="medium"
          buttonStyle="grey"
          onPress={() => dispatch(showSystemMessage('copied'))}
        />
        <Button
          text="Failure"
          size="medium"
          buttonStyle="grey"
          onPress={() => dispatch(showSystemMessage('failed'))}
        />
      </View>
      <Text style={styles.text}>The screen's content</Text>
    </View>
  )
}

/**
 * The colour comes after the spread so that #222 wins over any colour in BodyText.
 */
const styles = StyleSheet.create({
  page: {flex: 1, backgroundColor: '#fff'},
  buttons: {flexDirection: 'row', gap: 12, padding: 20},
  text: {padding: 20, ...BodyText, color: '#222'},
})

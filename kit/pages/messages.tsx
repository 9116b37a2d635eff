import {useEffect} from 'react'
import {StyleSheet, Text, View} from 'react-native'
import {useDispatch} from 'react-redux'

import {Button} from '@/components/controls/Button'
import {FormattedText} from '@/components/FormattedText'
import {Header, ThemedBackIcon} from '@/components/Header'
import {SystemMessage} from '@/components/overlays/SystemMessage'
import {noOps} from '@/core/async/do-nothing'
import {useTranslate} from '@/core/translate'
import {showSystemMessage} from '@/state/system-message'

const staying = ['expired', 'accepted', 'never-logged-in', 'sending']

export default function Messages() {
  const dispatch = useDispatch()
  const translate = useTranslate()
  useEffect(() => {
    for (const key of [...staying, 'copied']) dispatch(showSystemMessage(key))
  }, [dispatch])

  return (
    <View style={styles.page}>
      <Header title="Notifications" leftIcon={ThemedBackIcon} leftOnPress={noOps} />
      <SystemMessage messageKey="copied" message="Link copied to clipboard" />
      <SystemMessage
        messageKey="failed"
        message={translate('SYSTEM_MESSAGE_BROADCAST_ERROR')}
        error
      />
      <View style={styles.space} />
      <SystemMessage
        messageKey="expired"
        message="The appointment link has expired."
        error
        sticky
      />
      <SystemMessage
        messageKey="accepted"
        message={translate('FORCE_PATIENT_MEETING_CONFIRMATION_ACCEPTED_BANNER')}
        info
        sticky
        dismissable
      />
      <SystemMessage messageKey="never-logged-in" warning sticky dismissable>
        <FormattedText
          text={translate('PATIENT_CHAT_NEVER_LOGGED_IN_MESSAGE_AAPPAA', {firstName: 'Elsa'})}
          style={styles.text}
          formatMap={{link: {style: styles.link, onPress: noOps}}}
        />
      </SystemMessage>
      <SystemMessage messageKey="sending" message="Sending…" info sticky showProgressIndicator />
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

const styles = StyleSheet.create({
  page: {flex: 1, backgroundColor: '#fff'},
  space: {height: 60},
  buttons: {flexDirection: 'row', gap: 12, padding: 20},
  text: {fontFamily: 'opensans-regular', fontSize: 17, lineHeight: 24, color: '#222'},
  link: {color: '#1360cc', textDecorationLine: 'underline'},
})

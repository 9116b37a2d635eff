/*
 * Renders a gallery page of small widgets: switches, text with styled runs, hints and store
 * badges. The switches share one state, while the other cards depend on the translations and on
 * fixed properties. The styles at the end are read during rendering, by which time the module has
 * been evaluated.
 */
import {useState} from 'react'
import {StyleSheet, View} from 'react-native'
import {Switch} from '@/components/controls/Switch'
import {
  EducationalText,
  EducationalTextDirection,
  EducationalTextTheme,
} from '@/components/EducationalText'
import {FormattedText} from '@/components/FormattedText'
import {AppStore, GooglePlay} from '@/components/pictures/store-badges'
import {noOps} from '@/core/async/do-nothing'
import {BodyText} from '@/core/theme/text'
import {useTranslate} from '@/core/translate'
import {Board, Card} from '../Board'

export default function Widgets() {
  const translate = useTranslate()
  // Drives both switches, which therefore stay opposite. Turning the second one on calls its
  // handler with true, which stores false and so turns the first one off.
  const [isOn, setOn] = useState(true)
  // The keys of each formatMap have to match the names of the runs in the translated text, so
  // renaming a run means changing both. The hint with the dark theme sits in a dark box, because
  // the page behind it does not supply that background.
  return (
    <Board>
      <Card title="Switch">
        <View style={styles.row}>
          <Switch value={isOn} onValueChange={setOn} label="Notifications" />
          <Switch value={!isOn} onValueChange={on => setOn(!on)} label="The opposite" />
        </View>
      </Card>
      <Card title="Text with runs">
        <FormattedText
          text={translate('APPOINTMENT_INVITE_MEETING_DETAILS_TITLE', {fullName: 'Elsa Nyström'})}
          formatMap={{marked: {style: styles.marked}}}
          style={styles.text}
        />
        <FormattedText
          text={translate('SYSTEM_MESSAGE_CONTACT_IMPORT_WEB_ERROR')}
          formatMap={{
            link1: {style: styles.link, onPress: noOps},
            link2: {style: styles.link, onPress: noOps},
          }}
          style={styles.text}
        />
      </Card>
      <Card title="Hints">
        <EducationalText
          text={translate('EDUCATIONAL_TEXT_MEETINGS_LIST')}
          direction={EducationalTextDirection.UpArrow}
        />
        <View style={styles.dark}>
          <EducationalText
            text={translate('EDUCATIONAL_TEXT_EDIT_CLINIC_PAGE')}
            theme={EducationalTextTheme.DarkBackground}
            direction={EducationalTextDirection.DownArrow}
          />
        </View>
      </Card>
      <Card title="Pictures by language">
        <View style={styles.row}>
          <AppStore lang="sv" style={{width: 168, height: 56}} />
          <GooglePlay lang="et" style={{width: 180, height: 54}} />
          <AppStore lang="uk" style={{width: 168, height: 56}} />
        </View>
      </Card>
    </Board>
  )
}

/**
 * In text, the colour follows the spread of BodyText so that it wins over a colour set there.
 */
const styles = StyleSheet.create({
  row: {flexDirection: 'row', flexWrap: 'wrap', gap: 14},
  text: {...BodyText, color: '#222'},
  marked: {color: '#1360cc'},
  link: {color: '#1360cc', textDecorationLine: 'underline'},
  dark: {backgroundColor: '#232948', borderRadius: 12, padding: 20},
})

/*
 * Tells that the calendar settings were changed and offers a link to the clinic's page. The text
 * is a translation with tags in it; FormattedText gives the link tag its look and its press, which
 * opens the organization's address in the browser.
 */
import {StyleSheet} from 'react-native'
import {useSelector} from 'react-redux'

import {FormattedText} from '@/components/FormattedText'
import {SystemMessage} from '@/components/overlays/SystemMessage'
import {ignoreError} from '@/core/async/do-nothing'
import {openInBrowser} from '@/core/device/open-in-browser'
import {SYSTEM_MESSAGE_CALENDAR_SETTINGS_UPDATED} from '@/core/settings/system-message-keys'
import {DravonelBlack} from '@/core/theme/colors'
import {useTranslate} from '@/core/translate'
import {selectOrganization} from '@/state/organization'

/** Leads to the page on which patients see the changed hours. */
export function CalendarUpdatedMessage() {
  const translate = useTranslate()
  const {digitalClinicUrl} = useSelector(selectOrganization)
  // A failure to open is ignored, so that a press leaves no unhandled rejection behind.
  const openClinicPage = () => openInBrowser(digitalClinicUrl ?? '').catch(ignoreError)

  // Strong tags are taken out, opening and closing, which leaves the link as the one tag that
  // formatMap has to style.
  return (
    <SystemMessage info dismissable messageKey={SYSTEM_MESSAGE_CALENDAR_SETTINGS_UPDATED}>
      <FormattedText
        // The link has a look of its own.
        text={translate('SYSTEM_MESSAGE_CALENDAR_SETTINGS_UPDATED').replace(/<\/?strong>/g, '')}
        formatMap={{link: {style: styles.link, onPress: openClinicPage}}}
        style={styles.text}
      />
    </SystemMessage>
  )
}

const styles = StyleSheet.create({
  text: {fontFamily: 'opensans-regular', fontSize: 17, lineHeight: 24, color: DravonelBlack},
  link: {fontFamily: 'opensans-semibold', textDecorationLine: 'underline'},
})

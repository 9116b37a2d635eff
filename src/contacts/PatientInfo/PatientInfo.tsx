/*
 * Shows the current contact's details under a header, with banners above them and a loading cover
 * on top. The busy state lives here: run goes down to the details, and whatever they start through
 * it shows the cover. Without a current contact only the header and the cover are drawn.
 */
import {useSelector} from 'react-redux'

import {AboveKeyboard} from '@/components/AboveKeyboard'
import {Header, ThemedBackIcon} from '@/components/Header'
import {LoadingModal} from '@/components/loading'
import {useLeaveWhenGone} from '@/components/useLeaveWhenGone'
import {useBusy} from '@/core/async/useBusy'
import {useTranslate} from '@/core/translate'
import {safelyGoBack} from '@/navigation/navigation'
import type {ScreenProps} from '@/navigation/types'
import {selectCurrentContact} from '@/state/contacts'
import {PatientBanners} from './PatientBanners'
import {PatientDetails} from './PatientDetails'
import {PatientInfoStyle as styles} from './PatientInfoStyle'

/** Who the current contact is, who looks after them and what is planned. */
export function PatientInfo({navigation}: ScreenProps) {
  const translate = useTranslate()
  // Followed live, so the screen changes along with the store. A different id gives the details a
  // new key and mounts them afresh.
  const contact = useSelector(selectCurrentContact)
  const [isBusy, run] = useBusy()
  // Gets isBusy as well, so that it can take running work into account, such as a deactivation
  // started from this screen.
  useLeaveWhenGone(navigation, isBusy)

  return (
    <AboveKeyboard style={styles.screen}>
      <Header
        title={translate('CONTACT_INFO_HEADER_TITLE')}
        leftIcon={ThemedBackIcon}
        leftOnPress={() => safelyGoBack(navigation)}
      />
      {contact && (
        <>
          <PatientBanners individualId={contact.id} />
          <PatientDetails
            // What is typed or loaded for one patient must not reach the next.
            key={contact.id}
            contact={contact}
            navigation={navigation}
            run={run}
          />
        </>
      )}
      <LoadingModal loading={isBusy} />
    </AboveKeyboard>
  )
}

/*
 * Draws the main settings page as a scrolling column of rows under a header and two error banners.
 * The component holds no state: useMore supplies the data, the flags for optional rows and the
 * press handlers, and the JSX only arranges them. Most rows lead to another screen, while creating
 * a PIN, logging out, the terms and the version line start something from here. Deleting the
 * account is only a step to its own screen, but a failure there is reported through a message key
 * that this page has a banner for.
 */
import BellOff from 'lucide-react-native/icons/bell-off'
import ChevronRight from 'lucide-react-native/icons/chevron-right'
import FileText from 'lucide-react-native/icons/file-text'
import LifeBuoy from 'lucide-react-native/icons/life-buoy'
import LockKeyhole from 'lucide-react-native/icons/lock-keyhole'
import Mail from 'lucide-react-native/icons/mail'
import Trash from 'lucide-react-native/icons/trash'
import User from 'lucide-react-native/icons/user'
import {ScrollView, View} from 'react-native'

import {Button} from '@/components/controls/Button'
import {Touchable} from '@/components/controls/Touchable'
import {Header, ThemedBackIcon} from '@/components/Header'
import {Banners, errorBanner} from '@/components/overlays/Banners'
import {RowLink} from '@/components/rows'
import {SensitiveText} from '@/components/SensitiveText'
import {UserInfo} from '@/components/UserInfo'
import {appVersion} from '@/core/device/app-version'
import {
  SYSTEM_MESSAGE_MORE_CREATE_PIN_ERROR,
  SYSTEM_MESSAGE_MORE_DELETE_ACCOUNT_ERROR,
} from '@/core/settings/system-message-keys'
import {formatOrganizationName} from '@/core/text/organization-name'
import {formatToFullName} from '@/core/text/person-names'
import {useTranslate} from '@/core/translate'
import type {ScreenProps} from '@/navigation/types'
import {ClearSettings} from './ClearSettings'
import {MoreStyle as styles} from './MoreStyle'
import {useMore} from './useMore'

/** Who is signed in, and what they can change about it. */
export function More({navigation}: Pick<ScreenProps, 'navigation'>) {
  const translate = useTranslate()
  // Three values are picked out because the markup uses them directly. The rest stays together in
  // `more`, which holds the two `shows…` flags and the handlers, so a new handler returned by
  // useMore is available here without touching this line.
  const {isIndividual, workspaceName, user, ...more} = useMore({navigation})
  // The prompt to add a name goes in as the third argument, and the name row compares the result
  // with the same translation to set labelTextAlert. Both places must use the same key, or a
  // missing name would no longer be highlighted.
  const name = formatToFullName(user?.firstName, user?.lastName, translate('MORE_ADD_NAME'))
  // `||` rather than `??` makes an empty address count as missing too: with no user, or with an
  // email of '', the row shows the prompt. The row recognises that case by comparing the text with
  // the same translation, so the two keys must stay equal.
  const email = user?.email || translate('MORE_ADD_EMAIL')

  // Individuals get the organization switcher in the header and no back icon; for others it is the
  // reverse. They are also the only ones to see the row with the terms. The banner keys are the
  // ones that useDeleteAccount and useMore hand to their attempts, so a key changed on one side
  // alone leaves its failure without a banner here. The row for deleting has no chevron although
  // it opens a screen too.
  return (
    <View style={styles.screen}>
      <Header
        title={formatOrganizationName(workspaceName, translate)}
        showOrgSwitcher={isIndividual}
        leftIcon={isIndividual ? undefined : ThemedBackIcon}
        leftOnPress={more.onBack}
      />
      <Banners
        items={[
          errorBanner(SYSTEM_MESSAGE_MORE_DELETE_ACCOUNT_ERROR, 'DELETE_ACCOUNT_ERROR_MESSAGE'),
          errorBanner(SYSTEM_MESSAGE_MORE_CREATE_PIN_ERROR),
        ]}
      />
      <ScrollView contentContainerStyle={styles.column}>
        <UserInfo domain={user} indUser={isIndividual} />
        <SensitiveText role="heading" aria-level={2} style={styles.title}>
          {translate('GENERIC_SETTINGS')}
        </SensitiveText>
        {more.showsNotifications && (
          <RowLink
            leftIcon={BellOff}
            labelText={translate('GENERIC_NOTIFICATIONS')}
            rightIcon={ChevronRight}
            onPressRow={more.onNotifications}
          />
        )}
        <RowLink
          leftIcon={User}
          labelTitle={translate('MORE_YOUR_NAME')}
          labelText={name}
          labelTextAlert={name === translate('MORE_ADD_NAME')}
          rightIcon={ChevronRight}
          onPressRow={more.onName}
        />
        <RowLink
          leftIcon={Mail}
          labelTitle={translate('MORE_YOUR_EMAIL')}
          labelText={email}
          labelTextAlert={email === translate('MORE_ADD_EMAIL')}
          rightIcon={ChevronRight}
          onPressRow={more.onEmail}
        />
        {more.showsCreatePin && (
          <RowLink
            leftIcon={LockKeyhole}
            labelText={translate('SETTINGS_CREATE_PIN_CODE_LABEL')}
            rightIcon={ChevronRight}
            onPressRow={more.onCreatePin}
          />
        )}
        <RowLink
          leftIcon={LifeBuoy}
          labelText={translate('GENERIC_SUPPORT_HELP')}
          rightIcon={ChevronRight}
          onPressRow={more.onSupport}
        />
        {isIndividual && (
          <RowLink
            leftIcon={FileText}
            labelText={translate('GENERIC_EULA')}
            rightIcon={ChevronRight}
            onPressRow={more.onTerms}
          />
        )}
        <ClearSettings />
        <RowLink
          leftIcon={Trash}
          labelText={translate('MORE_DELETE_ACCOUNT')}
          onPressRow={more.onDeleteAccount}
        />
        <View testID="logoutButton" style={styles.logout}>
          <Button
            text={translate('GENERIC_LOGOUT')}
            buttonStyle="secondary-white"
            size="large"
            wideButton
            onPress={more.onLogout}
          />
        </View>
        <Touchable hitSlop={0} onPress={more.onAbout} style={styles.version}>
          <SensitiveText style={styles.versionText}>
            {translate('APPLICATION_VERSION', {version: appVersion}).trim()}
          </SensitiveText>
        </Touchable>
        <SensitiveText numberOfLines={1} style={styles.copyright}>
          {translate('APPLICATION_COPYRIGHT').trim()}
        </SensitiveText>
      </ScrollView>
    </View>
  )
}

import {StyleSheet, View} from 'react-native'
import {useSelector} from 'react-redux'

import {FormLoading} from '@/care/FormLoading'
import {AboveKeyboard} from '@/components/AboveKeyboard'
import {Header, ThemedBackIcon} from '@/components/Header'
import {Banners, errorBanner} from '@/components/overlays/Banners'
import {SYSTEM_MESSAGE_SUBMIT_FORM_ERROR} from '@/core/settings/system-message-keys'
import {formatOrganizationName} from '@/core/text/organization-name'
import {DravonelWhite, LightGrey} from '@/core/theme/colors'
import {PageColumn} from '@/core/theme/sizes'
import {useTranslate} from '@/core/translate'
import {safelyGoBack} from '@/navigation/navigation'
import type {INDIVIDUALS_FORM} from '@/navigation/route-names'
import type {ScreenProps} from '@/navigation/types'
import {useIsWide} from '@/navigation/useIsWide'
import {selectOrganization} from '@/state/organization'
import {Talk} from './Talk'
import {useQuestionnaire} from './useQuestionnaire'

/** A patient answers a form as if it were a conversation, one question at a time. */
export function IndividualForm({navigation, route}: ScreenProps<typeof INDIVIDUALS_FORM>) {
  const translate = useTranslate()
  const isWide = useIsWide()
  const {name} = useSelector(selectOrganization)
  const {questionnaire, hasFailed, refresh} = useQuestionnaire(route.params ?? {})

  return (
    <AboveKeyboard keyboardVerticalOffset={10} style={[styles.screen, isWide && styles.wide]}>
      <Header
        title={questionnaire?.saved.formTitle}
        subTitle={hasFailed ? undefined : formatOrganizationName(name, translate)}
        leftIcon={ThemedBackIcon}
        leftOnPress={() => safelyGoBack(navigation)}
      />
      <Banners
        items={[errorBanner(SYSTEM_MESSAGE_SUBMIT_FORM_ERROR, 'FORM_SUBMIT_ANSWER_ERROR')]}
      />
      <View style={styles.column}>
        {questionnaire ? (
          <Talk questionnaire={questionnaire} />
        ) : (
          <FormLoading hasFailed={hasFailed} refresh={refresh} />
        )}
      </View>
    </AboveKeyboard>
  )
}

const styles = StyleSheet.create({
  /** Also shows between the field and an open keyboard. */
  screen: {flex: 1, backgroundColor: DravonelWhite},
  wide: {backgroundColor: LightGrey},
  column: {...PageColumn, flex: 1},
})

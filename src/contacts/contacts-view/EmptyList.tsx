import {StyleSheet, View} from 'react-native'

import {LoadingSpinner} from '@/components/loading'
import {SensitiveText} from '@/components/SensitiveText'
import {GraphiteGrey} from '@/core/theme/colors'
import {BodyText} from '@/core/theme/text'
import {useTranslate} from '@/core/translate'
import {ImportContactsPrompt} from './ImportContactsPrompt'
import type {ContactsTab} from './process-contacts'

interface Props {
  isLoading: boolean
  activeTab: ContactsTab
}

/** Stands where the rows would be. */
export function EmptyList({isLoading, activeTab}: Props) {
  const translate = useTranslate()
  if (isLoading) {
    return (
      <View style={styles.space}>
        <View style={styles.spinner}>
          <LoadingSpinner />
        </View>
      </View>
    )
  }
  return (
    <>
      <ImportContactsPrompt />
      <SensitiveText style={styles.text}>
        {translate(
          activeTab === 'inbox' ? 'CONTACTS_NO_ASSIGNED_CONTACTS' : 'CONTACTS_NO_CONTACTS_ADDED',
        )}
      </SensitiveText>
    </>
  )
}

const styles = StyleSheet.create({
  space: {flexGrow: 1},
  /** Somewhat above the middle. */
  spinner: {flexGrow: 0.8},
  text: {padding: 40, ...BodyText, textAlign: 'center', color: GraphiteGrey},
})

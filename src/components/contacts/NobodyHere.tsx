/*
 * Shows one centred, translated sentence in the place of an empty list; without a key from the
 * caller it says that there are no contacts.
 */
import {StyleSheet} from 'react-native'

import {SensitiveText} from '@/components/SensitiveText'
import {GraphiteGrey} from '@/core/theme/colors'
import {BodyText} from '@/core/theme/text'
import {type TextKey, useTranslate} from '@/core/translate'

/** Stands where the people of a list would be. */
export function NobodyHere({text = 'CONTACTS_NO_CONTACTS_BODY'}: {text?: TextKey}) {
  const translate = useTranslate()
  return <SensitiveText style={styles.text}>{translate(text)}</SensitiveText>
}

const styles = StyleSheet.create({
  text: {padding: 40, ...BodyText, textAlign: 'center', color: GraphiteGrey},
})

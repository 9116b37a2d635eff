/*
 * Shows whether a post is internal or public, as a dot and a translated word that both follow the
 * same flag. If isInternal is left out, the post counts as public.
 */
import {StyleSheet, View} from 'react-native'

import {SensitiveText} from '@/components/SensitiveText'
import {GraphiteGrey} from '@/core/theme/colors'
import {NoteText} from '@/core/theme/text'
import {useTranslate} from '@/core/translate'

/** Who can read a post: a coloured dot and a word. */
export function Visibility({isInternal}: {isInternal?: boolean}) {
  const translate = useTranslate()
  return (
    <View style={styles.line}>
      <View style={[styles.dot, isInternal && styles.internal]} />
      <SensitiveText style={styles.label}>
        {translate(
          isInternal ? 'ARTICLE_VISIBILITY_STATUS_INTERNAL' : 'ARTICLE_VISIBILITY_STATUS_PUBLIC',
        )}
      </SensitiveText>
    </View>
  )
}

/**
 * `dot` carries the public colour, and `internal` replaces just that. It works because it comes
 * later in the style array.
 */
const styles = StyleSheet.create({
  line: {flexDirection: 'row', alignItems: 'center', gap: 5},
  dot: {width: 8, height: 8, borderRadius: 4, backgroundColor: '#2fad3b'},
  internal: {backgroundColor: '#008ed6'},
  label: {...NoteText, color: GraphiteGrey},
})

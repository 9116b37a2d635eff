import {View} from 'react-native'
import type {CaseNote} from '@/api-clients/organizations/OrganizationIndividualCaseNotesApi'
import {Pressable} from '@/components/controls/Pressable'
import {SensitiveText} from '@/components/SensitiveText'
import {formatTimestamp} from '@/core/text/date-to-title'
import {useTranslate} from '@/core/translate'
import {useStyles} from './CaseNotesStyle'
import {truncateContent, truncateCreatorName} from './note-texts'

export function NoteRow({note, onPress}: {note: CaseNote; onPress: (note: CaseNote) => void}) {
  const translate = useTranslate()
  const styles = useStyles()
  const {content, createdAt, createdBy} = note
  return (
    <Pressable
      onPress={() => onPress(note)}
      style={({hovered, pressed}) => [
        styles.row,
        hovered && styles.hovered,
        pressed && styles.pressed,
      ]}
    >
      <View style={styles.facts}>
        <SensitiveText style={styles.author}>{truncateCreatorName(createdBy)}</SensitiveText>
        <SensitiveText style={styles.time}>
          {createdAt && formatTimestamp(createdAt, translate)}
        </SensitiveText>
      </View>
      <SensitiveText style={styles.content}>{truncateContent(content)}</SensitiveText>
    </Pressable>
  )
}

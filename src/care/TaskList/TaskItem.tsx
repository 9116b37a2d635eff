/*
 * Draws one task as a row of two separate press areas, a checkbox and the text. It keeps no state:
 * both areas hand the task they were given back to the parent, and isInFlight disables them
 * together while a spinner replaces the checkbox.
 */
import {StyleSheet, View} from 'react-native'
import type {TaskDto} from '@/api-clients/organizations/TasksApi'
import {CheckBoxIcon} from '@/components/controls/CheckBoxIcon'
import {Pressable} from '@/components/controls/Pressable'
import {Spinner} from '@/components/loading/Spinner'
import {SensitiveText} from '@/components/SensitiveText'
import {DravonelBlack, GraphiteGrey, LightGrey2, MiddleGrey} from '@/core/theme/colors'
import {BodyText} from '@/core/theme/text'
import {condenseText} from './get-sections'

interface Props {
  task: TaskDto
  /** Its tick is on the way to the server. */
  isInFlight: boolean
  onPress: (task: TaskDto) => void
  onToggle: (task: TaskDto) => void
}

export function TaskItem({task, isInFlight, onPress, onToggle}: Props) {
  const {complete} = task
  // Serves as the visible text and as the checkbox's label, so both read the same. "Call back\n
  // today" becomes "Call back today".
  const text = condenseText(task.description)
  return (
    <View style={styles.row}>
      <Pressable
        role="checkbox"
        aria-checked={complete}
        aria-label={text}
        disabled={isInFlight}
        onPress={() => onToggle(task)}
        style={({hovered, pressed}) => [styles.box, (hovered || pressed) && styles.faint]}
      >
        {isInFlight ? (
          <Spinner size="small" color={MiddleGrey} />
        ) : (
          <View style={complete && styles.faint}>
            <CheckBoxIcon checked={complete} />
          </View>
        )}
      </Pressable>
      <Pressable
        disabled={isInFlight}
        onPress={() => onPress(task)}
        style={({pressed}) => [styles.text, pressed && styles.faint]}
      >
        <SensitiveText numberOfLines={2} style={[styles.words, complete && styles.done]}>
          {text}
        </SensitiveText>
      </Pressable>
    </View>
  )
}

/**
 * The box is as high as the row's least height, so a short task fills one row of 56. A second line
 * of text makes the row grow while the box stays at the top. The colour in done replaces the one
 * in words because it comes later in the array.
 */
const styles = StyleSheet.create({
  row: {flexDirection: 'row', minHeight: 56, marginHorizontal: 4},
  box: {width: 56, height: 56, alignItems: 'center', justifyContent: 'center'},
  faint: {opacity: 0.6},
  text: {
    flex: 1,
    justifyContent: 'center',
    marginRight: 16,
    // The first line stands beside the box, also above a second.
    paddingTop: 16,
    paddingBottom: 15,
    borderBottomWidth: 1,
    borderColor: LightGrey2,
  },
  words: {...BodyText, color: DravonelBlack},
  done: {color: GraphiteGrey},
})

import type {ReactNode} from 'react'
import {StyleSheet, View} from 'react-native'

import {FormView} from '@/components/form-view'
import {SensitiveText} from '@/components/SensitiveText'
import {SafeAreaFoot} from '@/components/safe-area'
import {isNative} from '@/core/device/platform'
import {DravonelWhite, GraphiteGrey, LightGrey2} from '@/core/theme/colors'
import {ContentColumn} from '@/core/theme/sizes'
import {NoteText} from '@/core/theme/text'
import {useTranslate} from '@/core/translate'

interface Props {
  title: string
  disabled?: boolean
  onSubmit: () => void
  /** Lets what lies beneath shine through. */
  isOverlay?: boolean
  /** Stands in the middle, such as the number of the step. */
  children?: ReactNode
}

/** Ends a step of the clinic page: in browsers after its last field, on phones within the thumb's reach. */
export const StepBar = ({title, disabled, onSubmit, isOverlay, children}: Props) => (
  <View style={[isNative && styles.foot, isOverlay && styles.overlay]}>
    <View style={styles.row}>
      <View style={styles.left} />
      <View style={styles.middle}>{children}</View>
      <View style={styles.right}>
        <FormView.SubmitButton title={title} disabled={disabled} onSubmit={onSubmit} />
      </View>
    </View>
    <SafeAreaFoot room={16} />
  </View>
)

export const StepNumber = ({step, total}: {step: number; total: number}) => (
  <SensitiveText style={styles.number}>
    {useTranslate()('GENERIC_STEP_NUMBER_LABEL', {step, total})}
  </SensitiveText>
)

const line = {borderTopWidth: 1, borderTopColor: LightGrey2}

const styles = StyleSheet.create({
  foot: {...line, backgroundColor: DravonelWhite},
  overlay: {
    ...line,
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    backgroundColor: 'rgba(255, 255, 255, 0.92)',
  },
  row: {
    ...ContentColumn,
    flexDirection: 'row',
    alignItems: 'flex-start',
    height: 76,
  },
  /** Keeps the middle in its place, and gives way first when that needs more room. */
  left: {width: '33.3%', flexShrink: 10_000},
  middle: {
    flexGrow: 1,
    flexShrink: 1,
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 44,
    marginTop: 16,
  },
  right: {minWidth: '33.3%'},
  number: {...NoteText, color: GraphiteGrey},
})

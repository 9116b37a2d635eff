/*
 * Lets one pick a first and a last hour from two pickers under a common question. The values stay
 * with the parent: a choice goes through one check and then to onChange as a complete pair, and
 * nothing is kept here.
 */
import ChevronDown from 'lucide-react-native/icons/chevron-down'
import {StyleSheet, View} from 'react-native'

import {Icon} from '@/components/controls/Icon'
import {SelectPicker} from '@/components/controls/SelectPicker'
import {SensitiveText} from '@/components/SensitiveText'
import {DravonelBlack} from '@/core/theme/colors'
import {BodyText} from '@/core/theme/text'
import {useTranslate} from '@/core/translate'
import {Question} from './Question'

/**
 * Has 25 entries, from 00:00 to 24:00, because a range may end with the hour 24.
 */
const hours = Array.from({length: 25}, (_, hour) => ({
  label: `${String(hour).padStart(2, '0')}:00`,
  value: hour,
}))

interface HourInputProps {
  label: string
  value: number
  onChange: (hour: number) => void
}

const HourInput = ({label, value, onChange}: HourInputProps) => (
  <View style={styles.hour}>
    <SelectPicker
      label={label}
      items={hours}
      value={value}
      onValueChange={onChange}
      icon={<Icon of={ChevronDown} size={20} />}
    />
  </View>
)

interface Props {
  startHour: number
  endHour: number
  onChange: (startHour: number, endHour: number) => void
}

/** Two hours. A choice that would end before it starts doesn't count. */
export function TimeRange({startHour, endHour, onChange}: Props) {
  const question = useTranslate()('CALENDAR_SETTINGS_TIME_RANGE_LABEL')
  // Equal hours pass, since both ends can be booked. With 9 to 17, picking 17 as the start reports
  // 17 and 17; picking 18 calls nothing, so the parent keeps 9 and 17.
  const change = (start: number, end: number) => {
    if (start <= end) onChange(start, end)
  }

  return (
    <Question text={question}>
      <View style={styles.range}>
        <HourInput
          label={`${question} 1/2`}
          value={startHour}
          onChange={hour => change(hour, endHour)}
        />
        <SensitiveText style={styles.to}>–</SensitiveText>
        <HourInput
          label={`${question} 2/2`}
          value={endHour}
          onChange={hour => change(startHour, hour)}
        />
      </View>
    </Question>
  )
}

const styles = StyleSheet.create({
  range: {flexDirection: 'row', alignItems: 'center', gap: 20},
  hour: {width: 132, flexShrink: 1},
  to: {...BodyText, color: DravonelBlack},
})

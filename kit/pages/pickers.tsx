/*
 * Shows date and time inputs, pickers whose value is chosen elsewhere, and lists to choose from.
 * Three of the date inputs report into one shared line of text, so it shows the latest change from
 * any of them. The first duration list keeps its choice in state, while the second is fixed at 45
 * to show an error.
 */
import {useState} from 'react'
import {Text, View} from 'react-native'

import {FormView} from '@/components/form-view'
import {noOps} from '@/core/async/do-nothing'
import {Board, Card} from '../Board'

/**
 * Gives pairs such as {label: "15 min", value: 15}; the number is what the state holds.
 */
const durations = [15, 30, 45, 60].map(minutes => ({label: `${minutes} min`, value: minutes}))

export default function Pickers() {
  // Undefined is a real report and reads "no date", so the initial text keeps it apart from no
  // report at all.
  const [reported, setReported] = useState<string | undefined>('nothing yet')
  // Undefined until a choice is made, which no item in the list matches.
  const [duration, setDuration] = useState<number>()

  // Months count from zero in the Date constructor, so the first input holds 14 January 2027 in
  // local time. That value is fixed: choosing another date changes the reported text but not the
  // prop.
  return (
    <Board>
      <Card title="Date, time, both">
        <View>
          <FormView.DateInput
            label="Date"
            mode="date"
            value={new Date(2027, 0, 14)}
            onChangeDate={setReported}
          />
          <FormView.DateInput label="Time" mode="time" onChangeDate={setReported} />
          <FormView.DateInput
            label="Date and time"
            mode="datetime"
            onlyFutureDates
            onChangeDate={setReported}
            info="Only the future can be chosen."
          />
          <FormView.DateInput
            label="Date"
            optional
            optionalText="optional"
            mode="date"
            error="The clinic is closed on this day."
            errorLinkText="Opening hours"
            errorLinkAction={noOps}
          />
          <Text>Reported: {reported ?? 'no date'}</Text>
        </View>
      </Card>
      <Card title="Chosen elsewhere, and from a list">
        <View>
          <FormView.GenericPicker
            label="Participants"
            placeholder="Add participants"
            onPress={noOps}
          />
          <FormView.GenericPicker
            label="Participants"
            value="Elsa Nyström, Jonas Bergström, Maximiliane Wolkenstein-Trostburg"
            onPress={noOps}
          />
          <FormView.ListInput
            label="Duration"
            placeholder={{label: 'Select a duration', value: 0}}
            items={durations}
            value={duration}
            onChangeValue={setDuration}
          />
          <FormView.ListInput
            label="Duration"
            placeholder={{label: 'Select a duration', value: 0}}
            items={durations}
            value={45}
            error="Longer than the appointment slot."
          />
        </View>
      </Card>
    </Board>
  )
}

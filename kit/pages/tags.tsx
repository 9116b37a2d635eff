/*
 * Renders a gallery page for the tag fields, with and without an Add button. One list of tags is
 * shared as the page's state: the fields that have a handler write to it, and the first card
 * prints it.
 */
import {useState} from 'react'
import {Text, View} from 'react-native'

import {FormView} from '@/components/form-view'
import {InlineTagField} from '@/components/form-view/InlineTagField'
import {Board, Card} from '../Board'

/**
 * Mixes short tags with a long unbroken word, to test wrapping.
 */
const many = ['physio', 'knee', 'Rückenschmerzbehandlung', 'insurance', 'new']

export default function Tags() {
  // Each report replaces the list, so the text shows the field that reported last, not a sum of
  // all: ['knee', 'new'] prints as "knee | new".
  const [reported, setReported] = useState<string[]>([])

  return (
    <Board>
      <Card title="Inline: labelled, bare">
        <View>
          <FormView.InlineTagInput label="Tags (optional)" onChange={setReported} />
          <InlineTagField initialTags={many} onChange={setReported} />
          <Text>Reported: {reported.join(' | ')}</Text>
        </View>
      </Card>
      <Card title="With an Add button: examples, entered, wrong">
        <View>
          <FormView.TagInput
            noTopMargin
            label="Your services"
            placeholder="List all your services"
            sampleTags={['💪Physiotherapy', '🧠Mindfulness']}
            onTagsChange={setReported}
          />
          <FormView.TagInput
            label="Your services"
            placeholder="List all your services"
            initialTags={[
              'Massage',
              'Yoga for beginners',
              'Wirbelsäulengymnastik für Fortgeschrittene',
            ]}
            onTagsChange={setReported}
          />
          <FormView.TagInput
            label="Your services"
            placeholder="List all your services"
            error="Add at least one service."
          />
        </View>
      </Card>
    </Board>
  )
}

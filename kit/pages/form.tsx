/*
 * Lays out the form inputs, buttons and links in their different states, grouped in cards. Three
 * fields are driven by local state, so typing in them goes through a setter and comes back as the
 * value. The others get a fixed value, or none, and have no change handler here. Buttons and links
 * that need a handler get a no-op, so pressing them changes nothing on the page.
 */
import {useState} from 'react'
import {View} from 'react-native'

import {FormView} from '@/components/form-view'
import {noOps} from '@/core/async/do-nothing'
import {useTranslate} from '@/core/translate'
import {Board, Card} from '../Board'

export default function Form() {
  const translate = useTranslate()
  // Starts empty so that the placeholder is what the first field has to show; typing then replaces
  // it through the setter.
  const [firstName, setFirstName] = useState('')
  // The floating field gets its "Enter a city" error whatever this holds, so any choice to hide
  // the message after typing lies in the field and not here.
  const [city, setCity] = useState('')
  const [email, setEmail] = useState('elsa@')

  // Labels, notes and errors in the long example are deliberately wordy, to let wrapping be seen
  // beside short ones. The last two floating examples with "M" differ in the error prop: a bare
  // true marks the field wrong without a text, a string also brings the message.
  return (
    <Board>
      <Card title="Text fields: empty, filled with a note, wrong, long">
        <View>
          <FormView.TextInput
            label="First name"
            placeholder="Enter first name"
            value={firstName}
            onChangeText={setFirstName}
          />
          <FormView.TextInput
            label="Email"
            optional
            optionalText="optional"
            value="elsa@example.org"
            info="Only your clinic sees this."
          />
          <FormView.TextInput
            label="Email"
            value={email}
            onChangeText={setEmail}
            error={email.includes('.') ? '' : 'Error. Try again.'}
            info="Only your clinic sees this."
          />
          <FormView.TextInput
            label="Krankenversicherungsnummer der mitversicherten Familienangehörigen"
            optional
            optionalText="freiwillige Angabe"
            placeholder="Versichertennummer auf der Gesundheitskarte"
            error="Diese Versichertennummer gehört zu einer anderen Krankenversicherung."
            errorLinkText="Kundenbetreuung kontaktieren"
            errorLinkAction={noOps}
          />
          <FormView.TextInput label="Not editable" value="Harbour Street Clinic" editable={false} />
        </View>
      </Card>
      <Card title="One-time code, number, several lines">
        <View>
          <FormView.CodeInput
            placeholder="Enter 6-digit code"
            info="The verification code may take up to 2 min to receive."
            infoLinkText="Problems logging in?"
            infoLinkAction={noOps}
          />
          <FormView.NumberInput label="Days into the plan" placeholder="0" />
          <FormView.TextInput label="Welcome message" multiline placeholder="Say hello" />
        </View>
      </Card>
      <Card title="Floating label: empty or typed, filled, wrong, disabled">
        <FormView.FloatTextField
          placeholder="City"
          value={city}
          onChangeText={setCity}
          error="Enter a city"
        />
        <FormView.FloatTextField placeholder="City" value="Malmö" />
        <FormView.FloatTextField placeholder="City" value="M" error />
        <FormView.FloatTextField placeholder="City" value="M" error="No city has this name." />
        <FormView.FloatTextField placeholder="City" value="Malmö" disabled />
      </Card>
      <Card title="Buttons, links">
        <FormView.Button title="Next" onPressButton={noOps} />
        <FormView.Button title="Next" onPressButton={noOps} disabled />
        <FormView.Button title="Next" onPressButton={noOps} loading />
        <FormView.Link onPress={noOps}>
          {translate('LOGIN_ENTER_PASSCODE_FORGOT_LABEL')}
        </FormView.Link>
        <FormView.Link onPress={noOps} loading>
          {translate('GENERIC_RESEND')}
        </FormView.Link>
        <FormView.BottomLabel title="I don't have a code" onPress={noOps} />
      </Card>
    </Board>
  )
}

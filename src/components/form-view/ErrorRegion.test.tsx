import {NavigationContext, type NavigationProp, type ParamListBase} from '@react-navigation/native'
import {render, screen} from '@testing-library/react'

import {noOps} from '@/core/async/do-nothing'
import {configureI18n} from '@/core/translate'
import {PasscodeInput} from './PasscodeInput'
import {CodeInput} from './text-inputs'

const navigation = {isFocused: () => true, addListener: () => noOps}

interface Notes {
  error?: string
  info?: string
}
const fields = {
  code: (notes: Notes) => <CodeInput {...notes} />,
  PIN: (notes: Notes) => <PasscodeInput {...notes} passcode="" setPasscode={noOps} />,
}

test.each(['code', 'PIN'] as const)('under a %s only the error is read aloud', name => {
  configureI18n('/no-texts/{lng}', noOps)
  const show = (notes: Notes) => (
    <NavigationContext value={navigation as unknown as NavigationProp<ParamListBase>}>
      {fields[name](notes)}
    </NavigationContext>
  )
  const {container, rerender} = render(show({error: 'Wrong.'}))
  const region = container.querySelector('[aria-live]')
  expect(region?.textContent).toBe('Wrong.')

  // While the next one is checked.
  rerender(show({info: 'Two more tries.'}))
  expect(region?.textContent).toBe('')
  const [field] = screen.getAllByRole('textbox')
  const description = document.getElementById(field?.getAttribute('aria-describedby') ?? '')
  expect(description?.textContent).toBe('Two more tries.')
})

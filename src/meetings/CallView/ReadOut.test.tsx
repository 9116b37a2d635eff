/*
 * Checks both stages of ReadOut, before and after its timer.
 */
import {render, waitFor} from '@testing-library/react'
import {Text} from 'react-native'

import {ReadOut} from './ReadOut'

test('a text shows at once, and is then put into a region that was there before', async () => {
  const {container} = render(
    <ReadOut>
      <Text>Waiting</Text>
    </ReadOut>,
  )
  // Looked up once, before the text moves: the later check thus proves that this same node
  // receives it.
  const region = container.querySelector('[aria-live]')
  expect(region?.textContent).toBe('')
  expect(container.textContent).toBe('Waiting')
  await waitFor(() => expect(region?.textContent).toBe('Waiting'))
  expect(container.textContent).toBe('Waiting')
})

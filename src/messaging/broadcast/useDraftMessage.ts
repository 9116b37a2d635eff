/*
 * Turns the recipients in the store and the shared broadcast form into the values and handlers of
 * the draft screen.
 */
import {useSelector} from 'react-redux'

import {nameToTitleCase} from '@/core/text/person-names'
import {selectBroadcast} from '@/state/broadcast'
import {useBroadcast} from './useBroadcast'

const namesShown = 10

export const useDraftMessage = () => {
  const {recipientsMap} = useSelector(selectBroadcast)
  const {text, write, isBusy, submit} = useBroadcast()

  return {
    text,
    loading: isBusy,
    recipients: [...recipientsMap.values()]
      .slice(0, namesShown)
      .map(({firstName, lastName}) => nameToTitleCase(firstName, lastName))
      .join(', ')
      .replace(/ +/g, ' '),
    // Blank input is stored as an empty text, while " Hi " keeps its spaces.
    onChangeText: (typed: string) => write(typed.trim() ? typed : ''),
    // Checks the text again, because the keyboard shortcut doesn't pass through the disabled
    // button.
    send: () => text && submit(),
  }
}

import {useDispatch, useSelector} from 'react-redux'

import {nameToTitleCase} from '@/core/text/person-names'
import {broadcastTextChange, selectBroadcast} from '@/state/broadcast'
import {useBroadcast} from './useBroadcast'

const namesShown = 10

export const useDraftMessage = () => {
  const dispatch = useDispatch()
  const {text, recipientsMap} = useSelector(selectBroadcast)
  const {isBusy, submit} = useBroadcast()

  return {
    text,
    loading: isBusy,
    recipients: [...recipientsMap.values()]
      .slice(0, namesShown)
      .map(({firstName, lastName}) => nameToTitleCase(firstName, lastName))
      .join(', ')
      .replace(/ +/g, ' '),
    onChangeText: (typed: string) => dispatch(broadcastTextChange(typed.trim() ? typed : '')),
    send: () => text && submit(),
  }
}

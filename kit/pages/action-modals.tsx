/*
 * Shows a button for each entry of `actionModals` and, below them, the status with which the
 * latest one ended. The modals' container is mounted once, beside the board.
 */
import {useState} from 'react'
import {Text} from 'react-native'

import {ActionModalContainer} from '@/app/action-modals/ActionModalContainer'
import {actionModals} from '@/app/action-modals/action-modals'
import type {ActionModalName} from '@/components/action-modal/action-modal-props'
import {useShowActionModal} from '@/components/action-modal/useShowActionModal'
import {Button} from '@/components/controls/Button'
import {Board, Card} from '../Board'

/**
 * A component for each name, because a hook can't be called inside the `map` below. `onEnd` runs
 * once the modal's promise settles; until then the earlier status stays.
 */
function Opener({name, onEnd}: {name: ActionModalName; onEnd: (status: string) => void}) {
  const showActionModal = useShowActionModal(name)
  const open = async () => onEnd(`${name}: ${(await showActionModal()).status}`)
  return <Button text={name} buttonStyle="grey" size="medium" onPress={open} />
}

export default function ActionModalsPage() {
  const [end, setEnd] = useState('')
  return (
    <>
      <ActionModalContainer />
      <Board>
        <Card title="Action modals">
          {Object.keys(actionModals).map(name => (
            <Opener key={name} name={name as ActionModalName} onEnd={setEnd} />
          ))}
          <Text>{end}</Text>
        </Card>
      </Board>
    </>
  )
}

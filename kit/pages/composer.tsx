/*
 * Mounts three composers: one with a left button and read receipts, one with only a placeholder,
 * and one that is not editable. Their shared send handler keeps the last send, which is printed in
 * the first card whichever composer sent it.
 */
import {useState} from 'react'
import {Text} from 'react-native'
import {Composer} from '@/components/composer/Composer'
import {noOps} from '@/core/async/do-nothing'
import {Board, Card} from '../Board'

export default function ComposerPage() {
  const [sent, setSent] = useState('')
  // Serialising both arguments makes the flag visible beside the text, as in
  // {"text":"Hi","readReceipt":true}.
  const show = (text: string, readReceipt: boolean) => setSent(JSON.stringify({text, readReceipt}))
  return (
    <Board>
      <Card title="To a patient">
        <Composer onSendButtonPress={show} onLeftButtonPress={noOps} enableReadReceipt />
        <Text>{sent}</Text>
      </Card>
      <Card title="Alone">
        <Composer onSendButtonPress={show} placeholder="Add your answer..." />
      </Card>
      <Card title="Closed">
        <Composer onSendButtonPress={show} controlledValue="No more answers" editable={false} />
      </Card>
    </Board>
  )
}

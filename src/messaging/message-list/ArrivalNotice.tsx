import {useState} from 'react'
import {StyleSheet} from 'react-native'

import {SensitiveText} from '@/components/SensitiveText'
import {useTranslate} from '@/core/translate'
import type {Conversation} from '@/messaging/conversation'
import type {Message} from '@/state/records/message'

interface Props {
  /** Newest first. */
  messages: Message[]
  conversation: Conversation
}

/** Lets screen readers say that something has arrived since the conversation was opened, or answered. */
export function ArrivalNotice({messages, conversation: {isSender, isSenderColleague}}: Props) {
  const translate = useTranslate()
  const [newestAtFirst] = useState(messages[0]?.id)
  const count = messages.findIndex(
    ({id, createdBy}) =>
      id === newestAtFirst || (isSender(createdBy) && !isSenderColleague(createdBy)),
  )
  return (
    <SensitiveText aria-live="polite" style={styles.unseen}>
      {count > 0 && translate('GENERIC_UNREAD_COUNT', {count})}
    </SensitiveText>
  )
}

const styles = StyleSheet.create({
  unseen: {position: 'absolute', width: 1, height: 1, overflow: 'hidden'},
})

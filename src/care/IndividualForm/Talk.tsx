import type {LegendListRef} from '@legendapp/list/react-native'
import {useRef, useState} from 'react'
import {Keyboard, StyleSheet, type TextInput} from 'react-native'

import {toProgress} from '@/backend/care/forms/progress'
import {
  cancelEdit,
  editAnswer,
  fieldOf,
  type Questionnaire,
} from '@/backend/care/forms/questionnaire'
import {sendAnswer} from '@/backend/care/forms/save-answers'
import {useAttempt} from '@/components/overlays/useAttempt'
import {FormList} from '@/components/questionnaire/FormList'
import {getItemsToRender, TYPE} from '@/components/questionnaire/form-items'
import {SensitiveText} from '@/components/SensitiveText'
import {isMobileOrTabletWeb, isNative} from '@/core/device/platform'
import {SYSTEM_MESSAGE_SUBMIT_FORM_ERROR} from '@/core/settings/system-message-keys'
import {AnswerField} from './AnswerField'
import {TalkItem} from './TalkItem'
import {useAnswering} from './useQuestionnaire'

/** The questions with their answers, and the field for the next one. */
export function Talk({questionnaire}: {questionnaire: Questionnaire}) {
  const {saved} = questionnaire
  const attempt = useAttempt({thing: saved.id, name: saved.formTitle})
  const list = useRef<LegendListRef>(null)
  const field = useRef<TextInput>(null)
  const form = useAnswering(questionnaire, ({form}) => form)
  const editing = useAnswering(questionnaire, ({editing}) => editing)
  const unsaved = useAnswering(questionnaire, ({hasFailed, sent}) => (hasFailed ? sent : undefined))
  const progress = toProgress(form)
  const items = getItemsToRender(form, progress)
  const newest = items.at(-1)
  const [countAtFirst] = useState(items.length)
  const indexOf = (number: number) =>
    items.findIndex(item => item.type === TYPE.QUESTION && item.questionNumber === number)
  // Whoever comes back to a half-made change sees which answer the field holds.
  const [changedAtFirst] = useState(editing === undefined ? undefined : indexOf(editing))

  const send = (text: string) =>
    attempt(SYSTEM_MESSAGE_SUBMIT_FORM_ERROR, async () => {
      // One who changes an earlier answer goes on reading there.
      if (editing === undefined) setTimeout(() => list.current?.scrollToEnd({animated: true}))
      await sendAnswer(questionnaire, text)
      const hasKeyboard = isNative || isMobileOrTabletWeb
      if (hasKeyboard && !fieldOf(questionnaire).text) Keyboard.dismiss()
    })

  const pressAnswer = (number: number) => {
    if (number === editing) return cancelEdit(questionnaire)
    editAnswer(questionnaire, number)
    list.current?.scrollToIndex({index: indexOf(number), viewPosition: 1, animated: true})
    setTimeout(() => field.current?.focus())
  }

  return (
    <>
      <FormList
        ref={list}
        items={items}
        startsAtEnd
        startsAt={changedAtFirst}
        extraData={[editing, unsaved]}
        renderItem={item => (
          <TalkItem
            item={item}
            numberOfQuestions={form.numberOfQuestions}
            editing={editing}
            unsaved={unsaved}
            onPressAnswer={pressAnswer}
          />
        )}
      />
      {/* For screen readers: what is asked next. */}
      <SensitiveText aria-live="polite" style={styles.unseen}>
        {items.length !== countAtFirst &&
          (newest?.type === TYPE.QUESTION ? newest.question : newest?.text)}
      </SensitiveText>
      <AnswerField
        questionnaire={questionnaire}
        inputRef={field}
        isOpen={!progress.isCompleted || editing !== undefined}
        onSend={send}
      />
    </>
  )
}

const styles = StyleSheet.create({
  unseen: {position: 'absolute', width: 1, height: 1, overflow: 'hidden'},
})

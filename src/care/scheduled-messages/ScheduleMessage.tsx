/*
 * Opens a sheet with a form for a new scheduled message and sends it. The outer component provides
 * the modal; the inner one holds the form, so that it can close the modal from within. The words
 * pass from the fields through useForm to send, which turns them into a record, rewrites the links
 * and creates the message. On success the sheet closes first and a system message about the
 * patient follows.
 */
import {useEffect, useState} from 'react'
import {ScrollView, StyleSheet} from 'react-native'
import {useDispatch, useSelector} from 'react-redux'

import {createScheduledMessage} from '@/backend/care/scheduled-messages'
import {LoadingModal} from '@/components/loading'
import {Modal, ModalHeader, useCloseModal} from '@/components/Modal'
import {Banners, errorBanner} from '@/components/overlays/Banners'
import {useForm} from '@/components/useForm'
import {isNative} from '@/core/device/platform'
import {
  SYSTEM_MESSAGE_SCHEDULE_MESSAGE_ADD_ERROR,
  SYSTEM_MESSAGE_SCHEDULE_MESSAGE_ADD_SUCCESS,
} from '@/core/settings/system-message-keys'
import {webAndArticleLinksToMarkdown} from '@/core/text/article-links'
import {useTranslate} from '@/core/translate'
import {selectArticles} from '@/state/articles'
import type {Dispatch} from '@/state/store/store-access'
import {aboutPatient, showSystemMessage} from '@/state/system-message'
import {ScheduledMessageFields} from './ScheduledMessageFields'
import {canSave, newWords, toRecord} from './scheduled-words'
import {useSender} from './useSender'

/** Writes a message that the patient of the open conversation gets at a chosen time. */
export function ScheduleMessage({onClose}: {onClose: () => void}) {
  const translate = useTranslate()
  return (
    <Modal
      label={translate('SCHEDULE_MESSAGE_TITLE_CREATE')}
      onClose={onClose}
      // In a browser one swipes to scroll, and the text is long.
      closeOnSwipe={isNative}
    >
      <NewMessage />
    </Modal>
  )
}

function NewMessage() {
  const dispatch = useDispatch<Dispatch>()
  const translate = useTranslate()
  const close = useCloseModal()
  const articles = useSelector(selectArticles)
  // Made once, on the first render, so opened.time stays the moment the form was opened. canSave
  // refuses that time as soon as the clock has passed it, so a later one has to be chosen.
  const [opened] = useState(newWords)
  // useSender runs on each render, as a hook must, but the state keeps its first answer. If
  // another contact becomes the current one meanwhile, the message still goes to the patient it
  // was begun for.
  const [people] = useState(useSender())
  const {individualId} = people

  const {words, write, isBusy, submit} = useForm({
    what: 'scheduled message',
    individualId,
    initial: opened,
    failureKey: SYSTEM_MESSAGE_SCHEDULE_MESSAGE_ADD_ERROR,
    // Needs a time that can be parsed, since toRecord asserts one. The header button keeps to this
    // by being disabled until canSave agrees.
    send: (words, wish) => {
      const record = toRecord(words)
      // Of a text that is changed later, the links stay as they are.
      const message = webAndArticleLinksToMarkdown(record.message, articles)
      // The message comes last so that the text with its rewritten links replaces the one in the
      // record.
      return createScheduledMessage(dispatch, {...people, ...record, message}, wish)
    },
    onDone() {
      close()
      const success = SYSTEM_MESSAGE_SCHEDULE_MESSAGE_ADD_SUCCESS
      dispatch(showSystemMessage(aboutPatient(success, individualId)))
    },
  })
  // biome-ignore lint/correctness/useExhaustiveDependencies: once, for a time that has passed while the words were kept
  useEffect(() => {
    // Kept words may name 08:00 when the form opens at 09:30 the same day; the time then becomes
    // 09:30 and the rest stays. An empty time is left empty, as the field had no date.
    if (words.time && words.time < opened.time) write({...words, time: opened.time})
  }, [])

  return (
    <>
      <LoadingModal loading={isBusy} />
      <ModalHeader
        title={translate('SCHEDULE_MESSAGE_TITLE_CREATE')}
        rightTitle={translate('SCHEDULE_MESSAGE_HEADER_BUTTON_CREATE')}
        rightDisabled={!canSave(words)}
        rightOnPress={submit}
      />
      <Banners
        individualId={individualId}
        items={[
          errorBanner(
            SYSTEM_MESSAGE_SCHEDULE_MESSAGE_ADD_ERROR,
            'SYSTEM_MESSAGE_SCHEDULE_MESSAGE_ADD_ERROR',
          ),
        ]}
      />
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.form}>
        <ScheduledMessageFields words={words} write={write} isBusy={isBusy} />
      </ScrollView>
    </>
  )
}

const styles = StyleSheet.create({
  form: {alignSelf: 'center', width: '100%', maxWidth: 520, paddingBottom: 40},
})

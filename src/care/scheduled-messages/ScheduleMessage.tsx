import {ScrollView, StyleSheet} from 'react-native'
import {useDispatch, useSelector} from 'react-redux'

import {createScheduledMessage} from '@/backend/care/scheduled-messages'
import {type NewScheduledMessage, withdrawScheduledMessage} from '@/backend/care/scheduling'
import {onlyHere} from '@/backend/guards/only-here'
import {useOneWish} from '@/care/useOneWish'
import {LoadingModal} from '@/components/loading'
import {Modal, ModalHeader, useCloseModal} from '@/components/Modal'
import {Banners, errorBanner} from '@/components/overlays/Banners'
import {useAttempt} from '@/components/overlays/useAttempt'
import {useBusy} from '@/core/async/useBusy'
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
import {useScheduledMessage} from './useScheduledMessage'

/** Writes a message that the patient of the open conversation gets at a chosen time. */
export function ScheduleMessage({onClose}: {onClose: () => void}) {
  const translate = useTranslate()
  return (
    <Modal label={translate('SCHEDULE_MESSAGE_TITLE_CREATE')} onClose={onClose} closeOnSwipe>
      <NewMessage />
    </Modal>
  )
}

function NewMessage() {
  const dispatch = useDispatch<Dispatch>()
  const translate = useTranslate()
  const close = useCloseModal()
  const articles = useSelector(selectArticles)
  const [isSaving, runOnce] = useBusy()
  const scheduled = useScheduledMessage()
  const {individualId} = scheduled
  const attempt = useAttempt({individualId})
  const create = useOneWish(
    (message: NewScheduledMessage) => createScheduledMessage(dispatch, message),
    withdrawScheduledMessage,
  )

  const save = () =>
    attempt(SYSTEM_MESSAGE_SCHEDULE_MESSAGE_ADD_ERROR, async () => {
      if (!scheduled.canSave()) return
      const dispatchHere = onlyHere(dispatch)
      const record = scheduled.toRecord()
      // Of a text that is changed later, the links stay as they are.
      await create({...record, message: webAndArticleLinksToMarkdown(record.message, articles)})
      scheduled.forgetDraft()
      close()
      dispatchHere(
        showSystemMessage(aboutPatient(SYSTEM_MESSAGE_SCHEDULE_MESSAGE_ADD_SUCCESS, individualId)),
      )
    })

  return (
    <>
      <LoadingModal loading={isSaving} />
      <ModalHeader
        title={translate('SCHEDULE_MESSAGE_TITLE_CREATE')}
        rightTitle={translate('SCHEDULE_MESSAGE_HEADER_BUTTON_CREATE')}
        rightDisabled={!scheduled.canSave()}
        rightOnPress={() => runOnce(save)}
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
        <ScheduledMessageFields {...scheduled} />
      </ScrollView>
    </>
  )
}

const styles = StyleSheet.create({
  form: {alignSelf: 'center', width: '100%', maxWidth: 520, paddingBottom: 40},
})

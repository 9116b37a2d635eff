import Trash from 'lucide-react-native/icons/trash'
import {useEffect, useState} from 'react'
import {View} from 'react-native'
import {useDispatch, useSelector} from 'react-redux'

import {deleteScheduledMessage, updateScheduledMessage} from '@/backend/care/scheduled-messages'
import {TextColumn, TextPage} from '@/care/TextPage'
import {Icon} from '@/components/controls/Icon'
import {Touchable} from '@/components/controls/Touchable'
import {FormView} from '@/components/form-view'
import {LoadingModal} from '@/components/loading'
import {useAskConsent} from '@/components/overlays/useAskConsent'
import {useAttempt} from '@/components/overlays/useAttempt'
import {SensitiveText} from '@/components/SensitiveText'
import {useConfirmNavigatingAway} from '@/components/useConfirmNavigatingAway'
import {useBusy} from '@/core/async/useBusy'
import * as keys from '@/core/settings/system-message-keys'
import {RedStrong} from '@/core/theme/colors'
import {SideMargin} from '@/core/theme/sizes'
import {StrongText} from '@/core/theme/text'
import {themedStyles} from '@/core/theme/themed-styles'
import {useTranslate} from '@/core/translate'
import {safelyGoBack} from '@/navigation/navigation'
import type {ScreenProps} from '@/navigation/types'
import {selectScheduledMessages} from '@/state/scheduled-messages'
import type {Dispatch} from '@/state/store/store-access'
import {aboutPatient, showSystemMessage} from '@/state/system-message'
import {ScheduledMessageFields} from './ScheduledMessageFields'
import {useScheduledMessage} from './useScheduledMessage'

/** Changes or deletes a message that waits for its time. */
export function ScheduleMessageDetails({navigation, route}: ScreenProps<{scheduleId?: string}>) {
  const dispatch = useDispatch<Dispatch>()
  const translate = useTranslate()
  const askConsent = useAskConsent()
  const styles = useStyles()
  const {messageList} = useSelector(selectScheduledMessages)
  const [stored] = useState(
    messageList.find(({scheduleId}) => scheduleId === route.params?.scheduleId),
  )
  const scheduled = useScheduledMessage(stored)
  const [isBusy, runOnce] = useBusy()
  const attempt = useAttempt()
  const {setDirty} = useConfirmNavigatingAway({onDiscard: scheduled.forgetDraft})
  const isChanged = Boolean(stored && scheduled.isChanged)
  useEffect(() => setDirty(isChanged), [isChanged, setDirty])
  const leave = () => safelyGoBack(navigation)

  const finish = (send: () => Promise<unknown>, success: string, failure: string) =>
    runOnce(() =>
      attempt(failure, async () => {
        await send()
        setDirty(false)
        scheduled.forgetDraft()
        // Whoever has gone on may be with another patient by now.
        if (!navigation.isFocused()) return
        leave()
        dispatch(showSystemMessage(aboutPatient(success, scheduled.individualId)))
      }),
    )

  const onUpdate = () => {
    if (!stored || !scheduled.canSave()) return
    const {scheduleId} = stored
    finish(
      () => updateScheduledMessage(dispatch, {...scheduled.toRecord(), scheduleId}),
      keys.SYSTEM_MESSAGE_SCHEDULE_MESSAGE_UPDATE_SUCCESS,
      keys.SYSTEM_MESSAGE_SCHEDULE_MESSAGE_UPDATE_ERROR,
    )
  }

  const onDelete = ({scheduleId}: {scheduleId: string}) =>
    askConsent({
      title: translate('SCHEDULED_MESSAGE_DELETE_PROMPT_TITLE'),
      message: translate('SCHEDULED_MESSAGE_DELETE_PROMPT_CONSENT_MESSAGE_ALERT'),
      confirmText: translate('GENERIC_DELETE'),
      isDestructive: true,
      onConfirm: () =>
        finish(
          () => deleteScheduledMessage(dispatch, scheduleId),
          keys.SYSTEM_MESSAGE_SCHEDULE_MESSAGE_DELETE_SUCCESS,
          keys.SYSTEM_MESSAGE_SCHEDULE_MESSAGE_DELETE_ERROR,
        ),
    })

  return (
    <FormView>
      <LoadingModal loading={isBusy} />
      <FormView.SubmitHeader
        title={translate('SCHEDULE_MESSAGE_TITLE_EDIT')}
        cancelTitle={translate('GENERIC_CANCEL')}
        onCancel={leave}
        submitTitle={translate('GENERIC_DONE')}
        submitDisabled={!stored || !scheduled.canSave()}
        onSubmit={onUpdate}
      />
      <TextPage
        banners={[
          {
            messageKey: keys.SYSTEM_MESSAGE_SCHEDULE_MESSAGE_UPDATE_ERROR,
            text: 'SYSTEM_MESSAGE_SCHEDULE_MESSAGE_UPDATE_ERROR',
            look: 'error',
          },
          {
            messageKey: keys.SYSTEM_MESSAGE_SCHEDULE_MESSAGE_DELETE_ERROR,
            text: 'SYSTEM_MESSAGE_SCHEDULE_MESSAGE_DELETE_ERROR',
            look: 'error',
          },
        ]}
      >
        <View style={styles.column}>
          <ScheduledMessageFields {...scheduled} />
          {stored && (
            <Touchable onPress={() => onDelete(stored)} style={styles.delete}>
              <Icon of={Trash} size={20} color={RedStrong} />
              <SensitiveText style={styles.deleteText}>
                {translate('SCHEDULE_MESSAGE_DELETE_BUTTON_LABEL')}
              </SensitiveText>
            </Touchable>
          )}
        </View>
      </TextPage>
    </FormView>
  )
}

const useStyles = themedStyles(() => ({
  column: TextColumn,
  delete: {
    alignSelf: 'flex-start',
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    minHeight: 44,
    marginTop: 16,
    marginHorizontal: SideMargin - 8,
    paddingHorizontal: 8,
  },
  deleteText: {...StrongText, color: RedStrong},
}))

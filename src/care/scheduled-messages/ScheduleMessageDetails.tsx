/*
 * Lays out the screen on which a waiting message is edited or deleted. The hook supplies the form,
 * the message as it was found and the ways out; this component passes words and write on to the
 * shared fields and ties the header to submit and leave. Failed updates and failed deletions have
 * banners of their own, so the reader learns which of the two didn't work.
 */
import Trash from 'lucide-react-native/icons/trash'
import {View} from 'react-native'

import {TextColumn, TextPage} from '@/care/TextPage'
import {Icon} from '@/components/controls/Icon'
import {Touchable} from '@/components/controls/Touchable'
import {FormView} from '@/components/form-view'
import {changedBanner, errorBanner} from '@/components/overlays/Banners'
import {SensitiveText} from '@/components/SensitiveText'
import * as keys from '@/core/settings/system-message-keys'
import {RedStrong} from '@/core/theme/colors'
import {SideMargin} from '@/core/theme/sizes'
import {StrongText} from '@/core/theme/text'
import {themedStyles} from '@/core/theme/themed-styles'
import {useTranslate} from '@/core/translate'
import {ScheduledMessageFields} from './ScheduledMessageFields'
import {canSave} from './scheduled-words'
import {type Props, useScheduleMessageDetails} from './useScheduleMessageDetails'

/** Changes or deletes a message that waits for its time. */
export function ScheduleMessageDetails(props: Props) {
  const translate = useTranslate()
  const styles = useStyles()
  // stored is undefined if the list in the store held no message with the id of the route. The
  // fields then show new words, but Done stays disabled and the delete button is left out.
  const {stored, form, leave, onDelete} = useScheduleMessageDetails(props)
  const {words, write, isBusy, submit} = form

  // The loading cover leaves the header free, so isBusy has to disable Done here as well, or a
  // second press could submit during the first. Cancel stays usable meanwhile.
  return (
    <FormView>
      <FormView.SubmitHeader
        title={translate('SCHEDULE_MESSAGE_TITLE_EDIT')}
        cancelTitle={translate('GENERIC_CANCEL')}
        onCancel={leave}
        submitTitle={translate('GENERIC_DONE')}
        submitDisabled={!stored || !canSave(words) || isBusy}
        onSubmit={submit}
      />
      <TextPage
        isBusy={isBusy}
        banners={[
          changedBanner,
          errorBanner(
            keys.SYSTEM_MESSAGE_SCHEDULE_MESSAGE_UPDATE_ERROR,
            'SYSTEM_MESSAGE_SCHEDULE_MESSAGE_UPDATE_ERROR',
          ),
          errorBanner(
            keys.SYSTEM_MESSAGE_SCHEDULE_MESSAGE_DELETE_ERROR,
            'SYSTEM_MESSAGE_SCHEDULE_MESSAGE_DELETE_ERROR',
          ),
        ]}
      >
        <View style={styles.column}>
          <ScheduledMessageFields words={words} write={write} isBusy={isBusy} />
          {stored && (
            <Touchable onPress={onDelete} style={styles.delete}>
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

/**
 * The delete button's margin is 8 short of SideMargin and its padding gives the 8 back. Its icon
 * thus starts at SideMargin, while the area to press reaches 8 further out on either side.
 */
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

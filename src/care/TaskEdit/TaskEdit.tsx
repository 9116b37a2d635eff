/*
 * Draws the screen on which a task is written, ticked off or deleted. The hook decides the phase,
 * and from it the body shows a spinner, an offer to try again, or the text with its two actions.
 * Everything pressed or typed goes back to the hook, which also says what is allowed at the
 * moment. The header stands outside the phases, so the screen can be left while the task is still
 * loading or cannot be found.
 */
import {View} from 'react-native'

import {TextColumn, TextPage, TextPageField} from '@/care/TextPage'
import {CheckBoxIcon} from '@/components/controls/CheckBoxIcon'
import {Touchable} from '@/components/controls/Touchable'
import {FormView} from '@/components/form-view'
import {LoadingSpinner} from '@/components/loading'
import {TryAgain} from '@/components/loading/TryAgain'
import {changedBanner, errorBanner} from '@/components/overlays/Banners'
import {SensitiveText} from '@/components/SensitiveText'
import {SYSTEM_MESSAGE_TASKS_GENERIC_ERROR} from '@/core/settings/system-message-keys'
import {GraphiteGrey, RedStrong} from '@/core/theme/colors'
import {readableOnWhite} from '@/core/theme/contrast'
import {SideMargin} from '@/core/theme/sizes'
import {StrongText} from '@/core/theme/text'
import {themedStyles} from '@/core/theme/themed-styles'
import {useTranslate} from '@/core/translate'
import {type Props, useTaskEdit} from './useTaskEdit'

/** Writes a new task, or changes, completes and deletes one. */
export function TaskEdit(props: Props) {
  const translate = useTranslate()
  const styles = useStyles()
  // The names taken out are state, and what remains in on are the handlers. The phase is one of
  // 'loading', 'missing' and 'open', so exactly one of the three bodies is drawn.
  const {phase, reload, description, completed, canSave, canToggle, canDelete, isBusy, ...on} =
    useTaskEdit(props)

  // Saving is blocked by a running request as well as by canSave, which looks at the text alone.
  // The tick and the deletion have conditions of their own: a new task can be ticked once it has a
  // text, but it cannot be deleted before it exists.
  return (
    <FormView>
      <FormView.SubmitHeader
        cancelTitle={translate('GENERIC_CANCEL')}
        onCancel={on.onCancel}
        submitTitle={translate('GENERIC_SAVE')}
        submitDisabled={!canSave || isBusy}
        onSubmit={on.onSave}
      />
      {phase === 'loading' && <LoadingSpinner />}
      {phase === 'missing' && <TryAgain load={reload} />}
      {phase === 'open' && (
        <TextPage
          isBusy={isBusy}
          banners={[changedBanner, errorBanner(SYSTEM_MESSAGE_TASKS_GENERIC_ERROR)]}
        >
          <View style={styles.actions}>
            <Touchable
              disabled={!canToggle}
              onPress={on.onToggleCompleted}
              style={[styles.action, styles.shrinking]}
            >
              <CheckBoxIcon checked={completed} />
              <SensitiveText
                style={[styles.toggle, styles.shrinking, !canToggle && styles.disabled]}
              >
                {translate(
                  completed
                    ? 'AGENDA_TASK_EDIT_MARK_UNCOMPLETED_BUTTON'
                    : 'AGENDA_TASK_EDIT_MARK_COMPLETED_BUTTON',
                )}
              </SensitiveText>
            </Touchable>
            <Touchable disabled={!canDelete} onPress={on.onDelete} style={styles.action}>
              <SensitiveText style={[styles.delete, !canDelete && styles.disabled]}>
                {translate('GENERIC_DELETE')}
              </SensitiveText>
            </Touchable>
          </View>
          <TextPageField
            autofocus
            placeholder={translate('AGENDA_TASK_EDIT_PLACEHOLDER')}
            value={description}
            onChangeText={on.onChangeDescription}
            editable={!isBusy}
          />
        </TextPage>
      )}
    </FormView>
  )
}

/**
 * The row's side padding is 8 less than the margin because each action adds 8 of its own. The
 * checkbox and the last word thus stand at SideMargin, while the area to press reaches 8 further
 * out. In the style arrays above, disabled comes last, so that its grey replaces the colour of the
 * action.
 */
const useStyles = themedStyles(theme => ({
  actions: {
    ...TextColumn,
    flexDirection: 'row',
    justifyContent: 'space-between',
    paddingTop: 8,
    paddingHorizontal: SideMargin - 8,
  },
  action: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 44,
    paddingHorizontal: 8,
  },
  /** Its words take a second line where the language needs it. */
  shrinking: {flexShrink: 1},
  toggle: {...StrongText, color: readableOnWhite(theme.PrimaryColor)},
  delete: {...StrongText, color: RedStrong},
  disabled: {color: GraphiteGrey},
}))

/*
 * Shows whether a conversation is resolved, next to the one action that turns that state around.
 * The state, both actions and the loading flag come from useResolveBar, so nothing here keeps a
 * copy of them. While a change is on its way the loading modal shows and the resolve button is
 * disabled. When it ends, a browser's keyboard focus can move to the bar itself, which stays
 * mounted while its contents are swapped.
 */
import CircleCheck from 'lucide-react-native/icons/circle-check'
import {useEffect, useRef} from 'react'
import {View} from 'react-native'
import {Button} from '@/components/controls/Button'
import {Pressable} from '@/components/controls/Pressable'
import {LoadingModal} from '@/components/loading'
import {SensitiveText} from '@/components/SensitiveText'
import {isNative} from '@/core/device/platform'
import {formatTimestamp} from '@/core/text/date-to-title'
import {DravonelBlack, DravonelWhite, GraphiteGrey, Green, LightGrey2} from '@/core/theme/colors'
import {WhiteColumn} from '@/core/theme/sizes'
import {LabelText, NoteText, SmallText} from '@/core/theme/text'
import {themedStyles} from '@/core/theme/themed-styles'
import {useTranslate} from '@/core/translate'
import {isFocusFree} from '@/navigation/is-focus-free'
import {formatResolver} from './format-resolution'
import {useResolveBar} from './useResolveBar'

/** Whether anything in the open conversation still waits for an answer. */
export function ResolveBar() {
  // What is left after the four named values goes on to Resolution as it is. Resolution reads
  // resolvedBy and resolutionDateTime from it, so renaming either in the hook has to be followed
  // there.
  const {isResolved, resolve, unresolve, isLoading, ...resolution} = useResolveBar()
  const translate = useTranslate()
  const styles = useStyles()
  // The focus needs a target that outlives both buttons. With a tabIndex of -1 the bar can be
  // focused from code but is no stop for the Tab key.
  const bar = useRef<View>(null)

  // The pressed button goes. A second Enter must not press the one that takes its place.
  useEffect(() => {
    // Nothing happens when loading starts. The function returned below is the cleanup of that run,
    // so React calls it when isLoading turns false again. Renders that aren't loading return early
    // and leave no cleanup behind, which keeps the bar from taking the focus when it first
    // appears.
    if (!isLoading || isNative) return
    return () => {
      // The focus is moved only when isFocusFree allows it, so that a person who has gone on to
      // another field isn't pulled back. If the bar was unmounted while loading, the ref is null
      // and the call is skipped.
      if (isFocusFree()) bar.current?.focus()
    }
  }, [isLoading])

  return (
    <>
      <View ref={bar} tabIndex={-1} style={[styles.bar, isResolved && styles.resolved]}>
        {isResolved ? (
          <>
            <Resolution {...resolution} />
            <Pressable hitSlop={12} onPress={unresolve} style={styles.unresolve}>
              {({hovered}) => (
                <SensitiveText style={[styles.link, hovered && styles.hovered]}>
                  {translate('PATIENT_CHAT_UNRESOLVE_BUTTON')}
                </SensitiveText>
              )}
            </Pressable>
          </>
        ) : (
          <>
            <SensitiveText style={[styles.state, styles.texts]}>
              {translate('PATIENT_CHAT_UNRESOLVED_STATUS')}
            </SensitiveText>
            <View style={styles.resolve}>
              <Button
                buttonStyle="primary-color"
                size="xsmall"
                text={translate('PATIENT_CHAT_RESOLVE_BUTTON')}
                onPress={resolve}
                disabled={isLoading}
              />
            </View>
          </>
        )}
      </View>
      <LoadingModal loading={isLoading} />
    </>
  )
}

/**
 * Returns a fragment, not a View, so the icon and the texts become direct children of the bar's
 * row and get its gap of 8.
 */
function Resolution({
  resolvedBy,
  resolutionDateTime,
}: {
  /**
   * Both values are optional, and the line with the details needs both: with a name but no time,
   * just the status is shown.
   */
  resolvedBy?: string
  resolutionDateTime?: Date
}) {
  const translate = useTranslate()
  const styles = useStyles()
  return (
    <>
      <CircleCheck size={16} fill={Green} stroke={DravonelWhite} />
      <View style={styles.texts}>
        <SensitiveText style={styles.state}>
          {translate('PATIENT_CHAT_RESOLVED_STATUS')}
        </SensitiveText>
        {resolvedBy && resolutionDateTime && (
          <SensitiveText style={styles.details}>
            {translate('PATIENT_CHAT_RESOLVED_DETAILS', {
              resolvedBy: formatResolver(resolvedBy),
              resolutionTime: formatTimestamp(resolutionDateTime, translate),
            })}
          </SensitiveText>
        )}
      </View>
    </>
  )
}

/**
 * The texts take the width that is left, but keep at least 110. The reopening link may use up to
 * half of the bar, and stretches to its full height so that there is more to press. In the bar's
 * style array "resolved" comes after "bar", so its white replaces the themed background.
 */
const useStyles = themedStyles(theme => ({
  bar: {
    ...WhiteColumn,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 58,
    paddingVertical: 6,
    paddingHorizontal: 12,
    borderBottomWidth: 1,
    borderBottomColor: LightGrey2,
    backgroundColor: theme.LighterColor2,
    outlineOffset: -2,
  },
  resolved: {backgroundColor: DravonelWhite},
  /** Room for a long word. */
  texts: {flex: 1, minWidth: 110},
  resolve: {flexShrink: 1},
  state: {...LabelText, color: DravonelBlack},
  details: {...SmallText, color: GraphiteGrey},
  unresolve: {flexShrink: 0, alignSelf: 'stretch', justifyContent: 'center', maxWidth: '50%'},
  link: {...NoteText, textAlign: 'right', textDecorationLine: 'underline', color: GraphiteGrey},
  hovered: {color: DravonelBlack},
}))

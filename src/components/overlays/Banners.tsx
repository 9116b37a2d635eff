import {NavigationRouteContext} from '@react-navigation/native'
import X from 'lucide-react-native/icons/x'
import {use, useCallback, useLayoutEffect} from 'react'
import {View} from 'react-native'
import {useDispatch, useSelector} from 'react-redux'

import {Icon} from '@/components/controls/Icon'
import {Touchable} from '@/components/controls/Touchable'
import {FormattedText} from '@/components/FormattedText'
import {noteShift} from '@/components/useJustMoved'
import {SYSTEM_MESSAGE_DEFAULT_TIMEOUT} from '@/core/settings/constants'
import {SYSTEM_MESSAGE_CHANGED_MEANWHILE} from '@/core/settings/system-message-keys'
import {Cerulean, DravonelBlack, LightGreen, LightRed} from '@/core/theme/colors'
import {ContentColumn} from '@/core/theme/sizes'
import {LargeBodyText} from '@/core/theme/text'
import {themedStyles} from '@/core/theme/themed-styles'
import {type TextKey, useTranslate} from '@/core/translate'
import {
  aboutPatient,
  type Facts,
  hideSystemMessage,
  selectSystemMessage,
} from '@/state/system-message'
import {failureTexts} from './tell-failure'

export interface Banner {
  /** Shown while `showSystemMessage` has raised this key, from wherever. */
  messageKey: string
  /** Names the translation, or several that make one text. The facts that the banner was raised with go in. */
  text: TextKey | TextKey[]
  /** Without one it tells of a success. */
  look?: 'error' | 'info' | 'warning'
  /** In milliseconds. */
  dissolveAfter?: number
  /** Until somebody closes it or its screen goes. */
  stays?: boolean
  dismissable?: boolean
  /** For the link in the text. */
  onPressLink?: () => void
}

/** For an action that failed. The usual text asks to try again. */
export const errorBanner = (
  messageKey: string,
  text: TextKey = 'GENERIC_ERROR_TRY_AGAIN',
): Banner => {
  failureTexts.set(messageKey, text)
  return {messageKey, text, look: 'error'}
}

/** For a record that others may change, too. */
export const changedBanner: Banner = {
  ...errorBanner(SYSTEM_MESSAGE_CHANGED_MEANWHILE, 'SYSTEM_MESSAGE_CHANGED_MEANWHILE'),
  look: 'warning',
  stays: true,
}

interface Props {
  items: Banner[]
  /** Also shows what was raised with `aboutPatient`, for this one. */
  individualId?: string
  /** What the screen itself knows, for the texts. */
  facts?: Facts
}

/**
 * Tells how actions ended, right below the header. What stands beneath moves down: a failure must not cover the button
 * to press again.
 */
export function Banners({items, individualId, facts}: Props) {
  const styles = useStyles()
  const {data} = useSelector(selectSystemMessage)
  return (
    // Always there: screen readers announce what is put into such a region, not the region itself.
    <View aria-live="polite" style={styles.list}>
      {items.map(({messageKey, ...banner}) => {
        const ownKey = aboutPatient(messageKey, individualId)
        const key = data[ownKey] ? ownKey : messageKey
        const raised = data[key]
        const all = {...facts, ...(typeof raised === 'object' && raised)}
        return raised && <RaisedBanner key={key} {...banner} messageKey={key} facts={all} />
      })}
    </View>
  )
}

function RaisedBanner({
  messageKey,
  text,
  facts,
  look,
  dissolveAfter = SYSTEM_MESSAGE_DEFAULT_TIMEOUT,
  stays,
  dismissable,
  onPressLink,
}: Banner & {facts: Facts}) {
  const dispatch = useDispatch()
  const translate = useTranslate()
  const styles = useStyles()
  const {times} = useSelector(selectSystemMessage)
  const failures = look === 'error' && times[messageKey]
  const screen = use(NavigationRouteContext)?.key
  const hide = useCallback(() => {
    dispatch(hideSystemMessage(messageKey))
  }, [dispatch, messageKey])

  // biome-ignore lint/correctness/useExhaustiveDependencies: another failure is told for its full time, too
  useLayoutEffect(() => {
    if (stays) return
    const timer = setTimeout(hide, dissolveAfter)
    return () => clearTimeout(timer)
  }, [hide, stays, dissolveAfter, failures])
  // What stands beneath moves at both.
  useLayoutEffect(() => {
    noteShift(screen)
    return () => noteShift(screen)
  }, [screen])
  // With its screen, whatever time is left.
  useLayoutEffect(() => hide, [hide])

  const words = [text]
    .flat()
    .map(key => translate(key, facts))
    .join(' ')
  return (
    <View dataSet={{lines: 'even'}} style={[styles.banner, styles[look ?? 'success']]}>
      <FormattedText
        // A link has a look of its own, and its tags can't hold others.
        text={onPressLink ? words.replace(/<\/?strong>/g, '') : words}
        formatMap={{
          strong: {style: styles.strong},
          link: {style: [styles.link, look !== 'info' && styles.blue], onPress: onPressLink},
        }}
        style={[styles.text, dismissable && styles.besideIcon]}
      />
      {dismissable && (
        <Touchable
          aria-label={translate('GENERIC_CLOSE')}
          hitSlop={10}
          onPress={hide}
          style={styles.close}
        >
          <Icon of={X} color={DravonelBlack} />
        </Touchable>
      )}
    </View>
  )
}

const useStyles = themedStyles(theme => ({
  list: {...ContentColumn, gap: 1},
  banner: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: 12,
    paddingHorizontal: 20,
    paddingVertical: 14,
    animationKeyframes: {'0%': {opacity: 0}},
    animationDuration: '200ms',
  },
  success: {backgroundColor: LightGreen},
  error: {backgroundColor: LightRed},
  info: {backgroundColor: theme.LighterColor},
  warning: {backgroundColor: theme.AttentionColor},
  text: {flexShrink: 1, ...LargeBodyText, textAlign: 'center', color: DravonelBlack},
  besideIcon: {flexGrow: 1, textAlign: 'left'},
  strong: {fontFamily: 'opensans-semibold'},
  link: {textDecorationLine: 'underline'},
  /** Too pale on the blue ground. */
  blue: {color: Cerulean},
  /** The room around the icon, without making the banner higher. */
  close: {alignSelf: 'flex-start', padding: 10, margin: -10, borderWidth: 0},
}))

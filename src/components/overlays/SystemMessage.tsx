import X from 'lucide-react-native/icons/x'
import {type ReactNode, useEffect} from 'react'
import {View} from 'react-native'
import {useDispatch, useSelector} from 'react-redux'
import {Touchable} from '@/components/controls/Touchable'
import {Spinner} from '@/components/loading/Spinner'
import {SensitiveText} from '@/components/SensitiveText'
import {isIOS} from '@/core/device/platform'
import {SYSTEM_MESSAGE_DEFAULT_TIMEOUT} from '@/core/settings/constants'
import {DravonelBlack, LightGreen, LightRed, MiddleGrey} from '@/core/theme/colors'
import {ContentMaxWidth, HeaderHeight, HeaderZIndex, LargeBodyText} from '@/core/theme/sizes'
import {themedStyles} from '@/core/theme/themed-styles'
import {useTranslate} from '@/core/translate'
import {hideSystemMessage, selectSystemMessage} from '@/state/system-message'

interface Props {
  /** Shown while `showSystemMessage` has raised this key, from wherever. */
  messageKey: string
  message?: string
  /** In place of `message`, for a text with links. */
  children?: ReactNode
  error?: boolean
  info?: boolean
  warning?: boolean
  /** In milliseconds. 0 and less stay until somebody closes the banner. */
  dissolveAfter?: number
  /** Stays, and pushes the content down instead of covering it. */
  sticky?: boolean
  dismissable?: boolean
  handleDismiss?: () => void
  adjustForHeader?: boolean
  /** From the parent's upper edge; wins over `adjustForHeader`. */
  customHeaderTop?: number
  showProgressIndicator?: boolean
}

/** Hides the message after its time, and when the screen that shows it goes. */
const useDissolving = (messageKey: string, isVisible: boolean, after: number) => {
  const dispatch = useDispatch()
  const dissolves = Number.isFinite(after) && after > 0

  useEffect(() => {
    if (!isVisible || !dissolves) return
    const timer = setTimeout(() => dispatch(hideSystemMessage(messageKey)), after)
    return () => clearTimeout(timer)
  }, [dispatch, messageKey, isVisible, dissolves, after])

  useEffect(() => {
    if (!dissolves) return
    return () => {
      dispatch(hideSystemMessage(messageKey))
    }
  }, [dispatch, messageKey, dissolves])
}

/** A short banner that tells how an action ended. */
export function SystemMessage({
  messageKey,
  message,
  children,
  error,
  info,
  warning,
  dissolveAfter = SYSTEM_MESSAGE_DEFAULT_TIMEOUT,
  sticky = false,
  dismissable = false,
  handleDismiss,
  adjustForHeader = true,
  customHeaderTop = -1,
  showProgressIndicator = false,
}: Props) {
  const styles = useStyles()
  const isVisible = Boolean(useSelector(selectSystemMessage).data[messageKey])
  useDissolving(messageKey, isVisible, sticky ? 0 : dissolveAfter)

  const look = (error && 'error') || (info && 'info') || (warning && 'warning') || 'success'

  return (
    // Always there: screen readers announce what is put into such a region, not the region itself.
    <View
      aria-live="polite"
      style={[
        styles.region,
        adjustForHeader && styles.belowHeader,
        customHeaderTop >= 0 && {top: customHeaderTop},
        sticky && isVisible && styles.sticky,
      ]}
    >
      {isVisible && (
        <View style={[styles.banner, styles[look]]}>
          <View style={[styles.content, dismissable && styles.spread]}>
            {showProgressIndicator && <Spinner size="small" color={MiddleGrey} />}
            <View style={styles.words}>
              {children ?? (
                <SensitiveText style={[styles.text, dismissable && styles.left]}>
                  {message}
                </SensitiveText>
              )}
            </View>
            {dismissable && <CloseIcon messageKey={messageKey} onClosed={handleDismiss} />}
          </View>
        </View>
      )}
    </View>
  )
}

function CloseIcon({messageKey, onClosed}: {messageKey: string; onClosed?: () => void}) {
  const dispatch = useDispatch()
  const translate = useTranslate()
  const styles = useStyles()

  const close = () => {
    dispatch(hideSystemMessage(messageKey))
    onClosed?.()
  }

  return (
    <Touchable
      aria-label={translate('GENERIC_CLOSE')}
      hitSlop={10}
      onPress={close}
      style={styles.close}
    >
      <X size={24} strokeWidth={1.9} color={DravonelBlack} />
    </Touchable>
  )
}

const useStyles = themedStyles(theme => ({
  region: {position: 'absolute', left: 0, right: 0, zIndex: HeaderZIndex},
  belowHeader: {top: HeaderHeight + (isIOS ? 18 : 0)},
  sticky: {position: 'relative', top: 0},
  banner: {
    alignItems: 'center',
    animationKeyframes: {'0%': {opacity: 0}},
    animationDuration: '200ms',
  },
  error: {backgroundColor: LightRed},
  info: {backgroundColor: theme.LighterColor},
  warning: {backgroundColor: theme.AttentionColor},
  success: {backgroundColor: LightGreen},
  /** As wide as the screens' column. */
  content: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: 12,
    width: '100%',
    maxWidth: ContentMaxWidth,
    paddingHorizontal: 20,
    paddingVertical: 14,
  },
  spread: {justifyContent: 'space-between'},
  words: {flexShrink: 1},
  text: {
    fontFamily: 'opensans-regular',
    fontSize: LargeBodyText,
    lineHeight: 24,
    textAlign: 'center',
    color: DravonelBlack,
  },
  left: {textAlign: 'left'},
  /** The room around the icon, without making the banner higher. */
  close: {alignSelf: 'flex-start', padding: 10, margin: -10, borderWidth: 0},
}))

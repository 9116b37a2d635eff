/*
 * Renders one tab of the bar from its TabLook: a pressable with icon, badge and translated name.
 * The number from useTabIconBadge feeds three places, namely the badge, the accessible label and
 * the margin that a wide badge needs. The layout follows the window in two steps, useIsWide for
 * the row and a width of 1024 for more padding, while isOpen picks the solid icon and the colours.
 */
import type {BottomTabBarButtonProps} from '@react-navigation/bottom-tabs'
import {useWindowDimensions, View} from 'react-native'
import {Icon, type IconShape} from '@/components/controls/Icon'
import {Pressable} from '@/components/controls/Pressable'
import {SensitiveText} from '@/components/SensitiveText'
import {zuvoTestId} from '@/components/zuvo-test-id'
import {DravonelWhite, GraphiteGrey, Grey, InactiveTabTint} from '@/core/theme/colors'
import {readableOnWhite} from '@/core/theme/contrast'
import {useTheme} from '@/core/theme/ThemeProvider'
import {themedStyles} from '@/core/theme/themed-styles'
import {type TextKey, useTranslate} from '@/core/translate'
import {useIsWide} from '@/navigation/useIsWide'
import {Badge, badgeWidth} from './Badge'
import {Solid, type SolidIcon} from './tab-icons'
import {type TabBadge, useTabIconBadge} from './useTabIconBadge'

/**
 * The icon is drawn while the tab is closed, openIcon while it is open. A tab without a badge kind
 * counts 0 and so shows no number.
 */
export interface TabLook {
  label: TextKey
  testID: string
  icon: IconShape
  openIcon: SolidIcon
  badge?: TabBadge
  /** For tabs whose screen itself shows what the badge counts. */
  hidesBadgeWhileOpen?: boolean
}

interface Props extends Pick<BottomTabBarButtonProps, 'role' | 'onPress' | 'onLongPress'> {
  tab: TabLook
  isOpen: boolean
}

/** Icon over name on phones, beside each other where there is room. */
export function TabBarButton({tab, isOpen, ...button}: Props) {
  const {label, testID, icon, openIcon, badge, hidesBadgeWhileOpen} = tab
  const translate = useTranslate()
  const {PrimaryColor} = useTheme()
  const styles = useStyles()
  const {width} = useWindowDimensions()
  const isWide = useIsWide()
  const counted = useTabIconBadge(badge)
  // Zero removes the badge and also the number in the label. The hook above runs regardless, so
  // the count is there again as soon as another tab is opened.
  const count = isOpen && hidesBadgeWhileOpen ? 0 : counted
  // Only unread messages have a phrase of their own. Other badges add the bare number, so a count
  // of 1 ends the label with ", 1".
  const waiting =
    badge === 'unreadMessages' ? translate('GENERIC_UNREAD_COUNT', {count}) : `${count}`

  // In a row, the margin makes up for what the badge is wider than its narrowest 20: a count of 5
  // adds 0, 12 adds 5 and 120 adds 15. The tab's own props follow the spread ones, so they win
  // over a prop of the same name.
  return (
    <Pressable
      {...button}
      {...zuvoTestId(testID)}
      aria-label={count ? `${translate(label)}, ${waiting}` : translate(label)}
      aria-selected={isOpen}
      hitSlop={{top: 20, bottom: 20}}
      style={styles.button}
    >
      {({hovered}) => (
        <View
          style={[
            styles.content,
            isWide && styles.pill,
            width >= 1024 && styles.roomyPill,
            isWide && hovered && styles.hovered,
            isWide && isOpen && styles.openPill,
          ]}
        >
          <View style={isWide && {marginRight: Math.max(0, badgeWidth(count) - 20)}}>
            {isOpen ? (
              <Solid icon={openIcon} color={readableOnWhite(PrimaryColor)} />
            ) : (
              <Icon of={icon} color={InactiveTabTint} />
            )}
            <Badge count={count} style={styles.badge} />
          </View>
          <SensitiveText
            numberOfLines={1}
            // Larger ones would have to be cut.
            maxFontSizeMultiplier={1.2}
            style={[styles.label, isWide && styles.labelBeside, isOpen && styles.openLabel]}
          >
            {translate(label)}
          </SensitiveText>
        </View>
      )}
    </Pressable>
  )
}

/**
 * Later entries of a style list win, so roomyPill replaces the gap, minimum width and padding of
 * pill, and openPill covers hovered. The badge starts at 12, the middle of a 24 wide icon, and
 * ends at 32 for one digit, just where the pill's gap of 8 ends and the name begins.
 */
const useStyles = themedStyles(theme => ({
  button: {flex: 1, alignItems: 'center', justifyContent: 'center', outlineOffset: -2},
  content: {alignItems: 'center', gap: 3, maxWidth: '100%', paddingHorizontal: 4},
  pill: {
    flexDirection: 'row',
    justifyContent: 'center',
    gap: 8,
    height: 48,
    minWidth: 136,
    paddingHorizontal: 8,
    borderRadius: 24,
    transitionProperty: 'background-color',
    transitionDuration: '120ms',
  },
  roomyPill: {gap: 10, minWidth: 0, paddingHorizontal: 20},
  hovered: {backgroundColor: Grey},
  openPill: {backgroundColor: theme.LighterColor2},
  badge: {
    position: 'absolute',
    top: -6,
    left: 12,
    borderWidth: 1,
    borderColor: DravonelWhite,
  },
  label: {
    maxWidth: '100%',
    fontFamily: 'opensans-semibold',
    fontSize: 11,
    // One more than the letters need: Firefox cuts the tail of a "g" at 14.
    lineHeight: 15,
    color: GraphiteGrey,
  },
  labelBeside: {flexShrink: 1, fontSize: 15, lineHeight: 20},
  openLabel: {color: readableOnWhite(theme.PrimaryColor)},
}))
